import { useSyncExternalStore } from 'react';
import { keyValueStorage } from '@/device/storage';
import { defaultTexts, hasDefaultText } from './default-texts';
import type { AppLanguage, Lookup, TranslationNamespace } from './keys';
import { lookUp, type Language, type LookupValues } from './lookup';

export type { AppLanguage, LabelKey, TextKey, TranslationNamespace } from './keys';

export const LANG_STORAGE_KEY = '@app_language';

/** Each is read with its first lookup, so the start in English reads Chinese only for what English lacks. */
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

/** The language in use, then Chinese, which holds what English lacks. */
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

/** The app's translations, for code outside screens. A screen takes `useTranslation`. */
export const i18n = {
  language: 'zh' as AppLanguage,
  t: bound('common'),
  /**
   * A text that may be a key or plain wording, such as a server's message: wording comes back unchanged.
   * A key that no table holds gives the default text.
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

/** Starts in the stored language, else in the edition's own. */
export const initI18n = async (editionLanguage: AppLanguage) =>
  switchTo(storedLanguage() ?? editionLanguage);

/** Every open screen changes at once; the choice is remembered. */
export const changeLanguage = async (language: AppLanguage) => {
  switchTo(language);
  try {
    keyValueStorage.setItem(LANG_STORAGE_KEY, language);
  } catch (error) {
    console.warn('The language could not be stored:', error);
  }
};

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

/** One set of lookups per namespace and language, so that a change of language is a change for React too. */
const translations = new Map<string, unknown>();

const translation = <Namespace extends TranslationNamespace>(
  namespace: Namespace,
  language: AppLanguage,
) => {
  const name = `${language}/${namespace}`;
  const create = () => ({
    t: bound(namespace),
    /** As `i18n.text`. */
    text: (...given: Parameters<typeof i18n.text>) => i18n.text(...given),
    language,
  });
  if (!translations.has(name)) translations.set(name, create());
  return translations.get(name) as ReturnType<typeof create>;
};

/** The lookups of a component, which is drawn again when the language changes. */
export const useTranslation = <Namespace extends TranslationNamespace = 'common'>(
  namespace: Namespace = 'common' as Namespace,
) =>
  translation(
    namespace,
    useSyncExternalStore(subscribe, () => i18n.language),
  );
