import Constants from 'expo-constants';
import { system } from '@/device/system';

const readUserAgent = async () => {
  try {
    return (await Constants.getWebViewUserAgentAsync()) ?? '';
  } catch {
    return '';
  }
};

/** An estimate, without opening a page: can the web view of this device read files packed with Brotli? */
export const checkStaticBrotliSupport = async () => {
  if (system.os === 'ios') return parseInt(system.systemVersion, 10) >= 11;
  const [, version = 0] = /Chrome\/(\d+)/.exec(await readUserAgent()) ?? [];
  return Number(version) >= 119;
};
