import type { AppLanguage } from './keys';

export type Text = string | readonly string[];

/** One language: namespace, then path, then text. */
export type Language = {
  code: AppLanguage;
  tables: Readonly<Record<string, Readonly<Record<string, Text>>>>;
};

export type LookupValues = Readonly<Record<string, string | number | null | undefined>>;

/** Only what has the shape of a key may lose its namespace: "order: paid" is a sentence. */
const KEY = /^[\w-]+(?:[.:][\w-]+)*$/;

const own = <Value>(record: Readonly<Record<string, Value>> | undefined, name: string) =>
  record && Object.hasOwn(record, name) ? record[name] : undefined;

/** In Chinese every count takes the same form. */
const pluralSuffix = (language: AppLanguage, count: number) =>
  language === 'en' && count === 1 ? '_one' : '_other';

/** Small amounts stay readable: 0.00000012, not 1.2e-7. What the server lacks, it writes as null. */
const written = (value: LookupValues[string]) => {
  if (value === null || value === undefined || Number.isNaN(value)) return '-';
  return typeof value === 'number' && value !== 0 && Math.abs(value) < 1e-6
    ? value.toFixed(18).replace(/\.?0+$/, '')
    : String(value);
};

const fill = (text: string, values: LookupValues) =>
  text.replace(/\{\{(\w+)\}\}/g, (_, name: string) => written(values[name]));

/**
 * The text of a key in the first of `languages` that holds it. "namespace:path" names its table, a bare
 * path belongs to `namespace`; within a path ":" separates levels as "." does. What no table holds gives
 * the default text, else comes back as it was given, a key without its namespace.
 */
export const lookUp = (
  key: string,
  languages: readonly Language[],
  namespace = 'common',
  values: LookupValues = {},
  defaultText?: string,
): Text => {
  const colon = key.indexOf(':');
  const prefix = key.slice(0, Math.max(colon, 0));
  const prefixed = KEY.test(key) && own(languages[0]?.tables, prefix) !== undefined;
  const rest = prefixed ? key.slice(colon + 1) : key;
  const path = rest.replaceAll(':', '.');

  for (const { code, tables } of languages) {
    const table = own(tables, prefixed ? prefix : namespace);
    const plural =
      typeof values.count === 'number'
        ? own(table, path + pluralSuffix(code, values.count))
        : undefined;
    const text = plural ?? own(table, path);
    if (text !== undefined) return typeof text === 'string' ? fill(text, values) : text;
  }
  return defaultText === undefined ? rest : fill(defaultText, values);
};
