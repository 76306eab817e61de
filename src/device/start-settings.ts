import Constants from 'expo-constants';
import type { StartSettings } from './types/system';
import { keyValueStorage } from './storage';

/** Environment chosen with the environment tag, which production builds lack. */
const override = (builtFor: string | undefined) => {
  if (!builtFor || builtFor === 'prod') return undefined;
  try {
    return keyValueStorage.getItem('APP_ENV_OVERRIDE') ?? undefined;
  } catch {
    return undefined;
  }
};

const builtFor = Constants.expoConfig?.extra?.environment as string | undefined;

export const startSettings: StartSettings = {
  environment: override(builtFor) ?? builtFor,
  localPlatform: undefined,
  screen: undefined,
  link: undefined,
  simulate: {},
};
