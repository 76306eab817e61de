import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { Platform } from 'react-native';
import type { SystemInfo } from './types/system';

export const system: SystemInfo = {
  os: Platform.OS === 'ios' ? 'ios' : 'android',
  simulated: false,
  brand: Device.brand ?? '',
  manufacturer: Device.manufacturer ?? '',
  model: Device.modelName ?? '',
  systemVersion: Device.osVersion ?? '',
  appVersion: Application.nativeApplicationVersion ?? '',
  buildNumber: Application.nativeBuildVersion ?? '',
  bundleId: Application.applicationId ?? '',
  isEmulator: !Device.isDevice,
  isTablet: Device.deviceType === Device.DeviceType.TABLET,
};
