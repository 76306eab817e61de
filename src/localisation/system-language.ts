import { getLocales } from 'expo-localization';
import type { AppLanguage } from './keys';

/** What the device is set to: Chinese of any region, else English. */
export const getSystemLanguage = (): AppLanguage =>
  getLocales()[0]?.languageCode?.startsWith('zh') ? 'zh' : 'en';
