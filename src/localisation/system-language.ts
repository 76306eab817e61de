import { getLocales } from 'expo-localization';
import type { AppLanguage } from './keys';

/** Language of the device: Chinese for any Chinese locale, otherwise English. */
export const getSystemLanguage = (): AppLanguage =>
  getLocales()[0]?.languageCode?.startsWith('zh') ? 'zh' : 'en';
