import { requireNativeModule } from 'expo';
import { isWechatInstalled, registerApp, sendAuthRequest } from 'expo-native-wechat';
import type { Wechat, WechatResponse } from './types';

type Module = {
  addListener(
    event: 'ResponseFromNotification',
    listener: (response: WechatResponse) => void,
  ): { remove(): void };
};

let registered = false;

export const wechat: Wechat = {
  register: async (appid, universalLink) => {
    await registerApp({ appid, universalLink });
    registered = true;
  },
  isInstalled: async () => {
    // the package would wait for an answer for ever
    if (!registered) throw new Error('The app is not registered with WeChat');
    // whatever its types say, it hands over the whole answer
    const answer = (await isWechatInstalled()) as unknown as { success: boolean };
    return answer.success;
  },
  authorise: () => sendAuthRequest({ scope: 'snsapi_userinfo', state: '' }),
  subscribe: listener => {
    const module = requireNativeModule<Module>('ExpoNativeWechat');
    const subscription = module.addListener('ResponseFromNotification', listener);
    return () => subscription.remove();
  },
};
