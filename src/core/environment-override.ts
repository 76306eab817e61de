import { keyValueStorage } from '@/device/storage';

/** Read at the next start, before the app is loaded. */
const KEY = 'APP_ENV_OVERRIDE';

export const setEnvOverride = async (name: string) => {
  try {
    keyValueStorage.setItem(KEY, name);
  } catch (error) {
    console.warn('Failed to set env override', error);
  }
};

/** Returns to the environment of the build at the next start. */
export const clearEnvOverride = async () => {
  try {
    keyValueStorage.removeItem(KEY);
  } catch (error) {
    console.warn('Failed to clear env override', error);
  }
};

export const getEnvOverride = async () => {
  try {
    return keyValueStorage.getItem(KEY) ?? undefined;
  } catch {
    return undefined;
  }
};
