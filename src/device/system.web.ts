import Constants from 'expo-constants';
import type { SystemInfo } from './types/system';

const query = new URLSearchParams(window.location.search);
const os = query.get('os') === 'ios' ? 'ios' : 'android';
const brand = query.get('brand') ?? (os === 'ios' ? 'Apple' : 'Google');

export const system: SystemInfo = {
  os,
  simulated: true,
  brand,
  manufacturer: brand,
  model: query.get('model') ?? (os === 'ios' ? 'iPhone 16' : 'Pixel 9'),
  systemVersion: os === 'ios' ? '19.1' : '16',
  appVersion: query.get('version') ?? Constants.expoConfig?.version ?? '',
  buildNumber: '1',
  bundleId: 'com.brellonix.app',
  isEmulator: query.has('emulator'),
  isTablet: query.has('tablet'),
};
