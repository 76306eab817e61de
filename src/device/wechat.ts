import { requireNativeModule } from 'expo';
import { isWechatInstalled, registerApp, sendAuthRequest, shareWebpage } from 'expo-native-wechat';
import { randomHex } from './random-hex';
import type { Wechat, WechatResponse } from './types';

type Module = {
  addListener(
    event: 'ResponseFromNotification',
    listener: (response: WechatResponse) => void,
  ): { remove(): void };
};

/** Whatever its types say, the package hands over the whole answer; none when it has registered before. */
const succeeds = async (call: Promise<boolean> | undefined) =>
  ((await call) as unknown as { success: boolean } | undefined)?.success ?? true;

/** A chat, not the user's own page. */
const CHAT = 0;

let registered = false;

export const wechat: Wechat = {
  register: async (appid, universalLink) => {
    registered = await succeeds(registerApp({ appid, universalLink }));
    if (!registered) throw new Error('WeChat does not accept the app');
  },
  isInstalled: async () => {
    // the package would wait for an answer for ever
    if (!registered) throw new Error('The app is not registered with WeChat');
    return succeeds(isWechatInstalled());
  },
  authorise: async () => {
    const state = randomHex(16);
    const response = await sendAuthRequest({ scope: 'snsapi_userinfo', state });
    // another app, or an old answer, could log the user in as somebody else
    if (response.data?.state !== state) throw new Error('WeChat answers to another question');
    return response;
  },
  sharePage: async ({ title, description, address }) => {
    const page = { title, description, webpageUrl: address, scene: CHAT };
    if (!(await succeeds(shareWebpage(page)))) throw new Error('WeChat did not take the page');
  },
  subscribe: listener => {
    const module = requireNativeModule<Module>('ExpoNativeWechat');
    const subscription = module.addListener('ResponseFromNotification', listener);
    return () => subscription.remove();
  },
};
