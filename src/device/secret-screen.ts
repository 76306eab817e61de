import { requireNativeModule } from 'expo';
import { Platform } from 'react-native';
import type { SecretScreen } from './types/system';

type AndroidModule = { set(isSecret: boolean): Promise<void> };

export const secretScreen: SecretScreen = {
  set: async isSecret => {
    if (Platform.OS === 'android') {
      await requireNativeModule<AndroidModule>('SecretScreen').set(isSecret);
      return;
    }
    // loaded lazily, as Android builds do not contain the package
    const capture = await import('expo-screen-capture');
    if (isSecret) await capture.enableAppSwitcherProtectionAsync(0.9);
    else await capture.disableAppSwitcherProtectionAsync();
  },
};
