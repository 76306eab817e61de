import Constants from 'expo-constants';
import { system } from '@/device/system';

const readUserAgent = async () => {
  try {
    return (await Constants.getWebViewUserAgentAsync()) ?? '';
  } catch {
    return '';
  }
};

/** Estimates from the web view's version whether it supports Brotli compression. */
export const checkStaticBrotliSupport = async () => {
  if (system.os === 'ios') return parseInt(system.systemVersion, 10) >= 11;
  const [, version = 0] = /Chrome\/(\d+)/.exec(await readUserAgent()) ?? [];
  return Number(version) >= 119;
};
