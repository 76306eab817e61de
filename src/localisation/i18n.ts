import { useSyncExternalStore } from 'react';
import { keyValueStorage } from '@/device/storage';
import type { AppLanguage, Lookup, TranslationNamespace } from './keys';
import { lookUp, type LookupValues, type Tables } from './lookup';

export type { AppLanguage, TextKey, TranslationNamespace } from './keys';

export const LANG_STORAGE_KEY = '@app_language';

const LOADERS: Readonly<Record<AppLanguage, () => Promise<{ tables: Tables }>>> = {
  zh: () => import('./zh/tables'),
  en: () => import('./en/tables'),
};

const isLanguage = (value: string | null | undefined): value is AppLanguage =>
  value === 'zh' || value === 'en';

const loaded: Partial<Record<AppLanguage, Tables>> = {};
const listeners = new Set<() => void>();

const load = async (language: AppLanguage) => {
  loaded[language] ??= (await LOADERS[language]()).tables;
};

/** The language in use, then Chinese, which holds what English lacks. */
const order = () =>
  (i18n.language === 'zh' ? (['zh'] as const) : (['en', 'zh'] as const)).flatMap(language => {
    const tables = loaded[language];
    return tables ? [{ language, tables }] : [];
  });

const bound = <Namespace extends TranslationNamespace>(namespace: Namespace) =>
  ((key: string, values?: LookupValues) =>
    lookUp(key, order(), namespace, values)) as unknown as Lookup<Namespace>;

/** The app's translations, also for code outside screens. */
export const i18n = {
  language: 'zh' as AppLanguage,
  t: bound('common'),
  /**
   * A text that may be a key or plain wording, such as a server's message: wording comes back unchanged.
   * A key that no table holds gives the default text.
   */
  text: (value: string, defaultText?: string, values?: LookupValues) => {
    const found = lookUp(value, order(), 'common', values, defaultText);
    return typeof found === 'string' ? found : value;
  },
};

const use = async (language: AppLanguage) => {
  await Promise.all([load('zh'), load(language)]);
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
export const initI18n = (editionLanguage: AppLanguage) => use(storedLanguage() ?? editionLanguage);

/** Every open screen changes at once; the choice is remembered. */
export const changeLanguage = async (language: AppLanguage) => {
  await use(language);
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

/** The lookup of a component, which is drawn again when the language changes. */
export const useTranslation = <Namespace extends TranslationNamespace = 'common'>(
  namespace: Namespace = 'common' as Namespace,
) => {
  const language = useSyncExternalStore(subscribe, () => i18n.language);
  return { t: translator(namespace, language), language };
};

/** One lookup per namespace and language, so that a change of language is a change for React too. */
const translators = new Map<string, unknown>();
const translator = <Namespace extends TranslationNamespace>(
  namespace: Namespace,
  language: AppLanguage,
) => {
  const key = `${language}/${namespace}`;
  if (!translators.has(key)) translators.set(key, bound(namespace));
  return translators.get(key) as Lookup<Namespace>;
};
