import { useSyncExternalStore } from 'react';
import { keyValueStorage } from '@/device/storage';
import { defaultTexts, hasDefaultText } from './default-texts';
import type { AppLanguage, Lookup, TranslationNamespace } from './keys';
import { lookUp, type Language, type LookupValues } from './lookup';

export type { AppLanguage, LabelKey, TextKey, TranslationNamespace } from './keys';

export const LANG_STORAGE_KEY = '@app_language';

/** Tables are loaded on first access: with English, the Chinese ones are only loaded if a key is missing. */
const LANGUAGES: Readonly<Record<AppLanguage, Language>> = {
  zh: {
    code: 'zh',
    get tables() {
      return (require('./zh/tables') as typeof import('./zh/tables')).tables;
    },
  },
  en: {
    code: 'en',
    get tables() {
      return (require('./en/tables') as typeof import('./en/tables')).tables;
    },
  },
};

const isLanguage = (value: string | null | undefined): value is AppLanguage =>
  value === 'zh' || value === 'en';

/** The current language, followed by Chinese as the fallback. */
let languages: readonly Language[] = [];
const listeners = new Set<() => void>();

const find = (
  key: string,
  namespace: TranslationNamespace,
  values?: LookupValues,
  defaultText?: string,
) => {
  const known = hasDefaultText(key) ? defaultTexts[key][i18n.language] : undefined;
  return lookUp(key, languages, namespace, values, defaultText ?? known);
};

const bound = <Namespace extends TranslationNamespace>(namespace: Namespace) =>
  ((key: string, values?: LookupValues) =>
    find(key, namespace, values)) as unknown as Lookup<Namespace>;

/** Translations for code outside of React. In components, use `useTranslation`. */
export const i18n = {
  language: 'zh' as AppLanguage,
  t: bound('common'),
  /**
   * Translates a value that is either a key or plain text, such as a server message. Plain text is returned
   * unchanged, a missing key gives the default text.
   */
  text: (value: string, defaultText?: string, values?: LookupValues) => {
    const found = find(value, 'common', values, defaultText);
    return typeof found === 'string' ? found : value;
  },
};

const switchTo = (language: AppLanguage) => {
  languages = language === 'zh' ? [LANGUAGES.zh] : [LANGUAGES.en, LANGUAGES.zh];
  i18n.language = language;
  listeners.forEach(listener => listener());
};

const storedLanguage = () => {
  try {
    const stored = keyValueStorage.getItem(LANG_STORAGE_KEY);
    return isLanguage(stored) ? stored : undefined;
  } catch {
    return undefined;
  }
};

/** Sets the initial language: the stored one, or the default of the edition. */
export const initI18n = async (editionLanguage: AppLanguage) =>
  switchTo(storedLanguage() ?? editionLanguage);

/** Changes the language of all mounted components and stores it. */
export const changeLanguage = async (language: AppLanguage) => {
  switchTo(language);
  try {
    keyValueStorage.setItem(LANG_STORAGE_KEY, language);
  } catch (error) {
    console.warn('Failed to store the language:', error);
  }
};

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

/** Cached results of `useTranslation`. Each language has its own `t`, so that memoised components update. */
const translations = new Map<string, unknown>();

const translation = <Namespace extends TranslationNamespace>(
  namespace: Namespace,
  language: AppLanguage,
) => {
  const name = `${language}/${namespace}`;
  const create = () => ({
    t: bound(namespace),
    /** See `i18n.text`. */
    text: (...given: Parameters<typeof i18n.text>) => i18n.text(...given),
    language,
  });
  if (!translations.has(name)) translations.set(name, create());
  return translations.get(name) as ReturnType<typeof create>;
};

/** Translation functions for components, which re-render when the language changes. */
export const useTranslation = <Namespace extends TranslationNamespace = 'common'>(
  namespace: Namespace = 'common' as Namespace,
) =>
  translation(
    namespace,
    useSyncExternalStore(subscribe, () => i18n.language),
  );
