import { requireNativeModule } from 'expo';
import { isWechatInstalled, registerApp, sendAuthRequest, shareWebpage } from 'expo-native-wechat';
import { randomHex } from './random-hex';
import type { Wechat, WechatResponse } from './types/identity';

type Module = {
  addListener(
    event: 'ResponseFromNotification',
    listener: (response: WechatResponse) => void,
  ): { remove(): void };
};

/**
 * At runtime the package returns an object instead of a boolean, and nothing if already registered.
 */
const succeeds = async (call: Promise<boolean> | undefined) =>
  ((await call) as unknown as { success: boolean } | undefined)?.success ?? true;

/** Sends to a chat instead of the user's timeline. */
const CHAT = 0;

let registered = false;

export const wechat: Wechat = {
  register: async (appid, universalLink) => {
    registered = await succeeds(registerApp({ appid, universalLink }));
    if (!registered) throw new Error('WeChat does not accept the app');
  },
  isInstalled: async () => {
    // without a registration the package never settles its promise
    if (!registered) throw new Error('The app is not registered with WeChat');
    return succeeds(isWechatInstalled());
  },
  authorise: async () => {
    const state = randomHex(16);
    const response = await sendAuthRequest({ scope: 'snsapi_userinfo', state });
    // a response of another app, or to an older request, could log in as a different user
    if (response.data?.state !== state) throw new Error('The response does not match the request');
    return response;
  },
  sharePage: async ({ title, description, address }) => {
    const page = { title, description, webpageUrl: address, scene: CHAT };
    if (!(await succeeds(shareWebpage(page)))) throw new Error('WeChat refused the page');
  },
  subscribe: listener => {
    const module = requireNativeModule<Module>('ExpoNativeWechat');
    const subscription = module.addListener('ResponseFromNotification', listener);
    return () => subscription.remove();
  },
};
