import { registerApp } from 'expo-native-wechat';
import type { Wechat } from './types';

export const wechat: Wechat = {
  register: async (appid, universalLink) => {
    await registerApp({ appid, universalLink });
  },
};
