import type { AppLanguage } from './keys';

type Text = string | readonly string[];

/** One language: namespace, then path, then text. */
export type Tables = Readonly<Record<string, Readonly<Record<string, Text>>>>;

export type LookupValues = Readonly<Record<string, string | number | undefined>>;

/** The words a key may consist of; anything else is wording and is never taken apart. */
const KEY = /^[\w-]+(?:[.:][\w-]+)*$/;

/** In Chinese every count takes the same form. */
const pluralSuffix = (language: AppLanguage, count: number) =>
  language === 'en' && count === 1 ? '_one' : '_other';

const fill = (text: string, values: LookupValues) =>
  text.replace(/\{\{(\w+)\}\}/g, (mark, name: string) => String(values[name] ?? mark));

const split = (key: string, tables: Tables, namespace: string) => {
  const colon = key.indexOf(':');
  const first = key.slice(0, colon);
  const prefixed = colon > 0 && first in tables;
  return {
    namespace: prefixed ? first : namespace,
    path: (prefixed ? key.slice(colon + 1) : key).replaceAll(':', '.'),
  };
};

/**
 * The text of a key in the first of `languages` that holds it. Without one the default text serves, then
 * the path itself; wording that is no key comes back as it was given.
 */
export const lookUp = (
  key: string,
  languages: readonly { language: AppLanguage; tables: Tables }[],
  namespace = 'common',
  values: LookupValues = {},
  defaultText?: string,
): Text => {
  const known = languages[0]?.tables;
  if (!known || !KEY.test(key)) return defaultText ?? key;

  const place = split(key, known, namespace);
  for (const { language, tables } of languages) {
    const table = tables[place.namespace];
    const plural =
      typeof values.count === 'number'
        ? table?.[place.path + pluralSuffix(language, values.count)]
        : undefined;
    const text = plural ?? table?.[place.path];
    if (text !== undefined) return typeof text === 'string' ? fill(text, values) : text;
  }
  return defaultText === undefined ? place.path : fill(defaultText, values);
};
