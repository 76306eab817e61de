import { keyValueStorage } from '@/device/storage';

/** The host side reads it before the next start. */
const KEY = 'APP_ENV_OVERRIDE';

export const setEnvOverride = async (name: string) => {
  try {
    keyValueStorage.setItem(KEY, name);
  } catch (error) {
    console.warn('Failed to set env override', error);
  }
};

/** The next start takes the environment that the build was made for. */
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
