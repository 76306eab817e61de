import type { AppLanguage } from './keys';

export type Text = string | readonly string[];

/** Texts of a language, by namespace and path. */
export type Language = {
  code: AppLanguage;
  tables: Readonly<Record<string, Readonly<Record<string, Text>>>>;
};

export type LookupValues = Readonly<Record<string, string | number | null | undefined>>;

/** Matches keys, as opposed to sentences with a colon, such as "order: paid". */
const KEY = /^[\w-]+(?:[.:][\w-]+)*$/;

const own = <Value>(record: Readonly<Record<string, Value>> | undefined, name: string) =>
  record && Object.hasOwn(record, name) ? record[name] : undefined;

/** Chinese has no separate form for one. */
const pluralSuffix = (language: AppLanguage, count: number) =>
  language === 'en' && count === 1 ? '_one' : '_other';

/** Formats a placeholder value: small numbers without an exponent, missing values as "-". */
const format = (value: LookupValues[string]) => {
  if (value === null || value === undefined || Number.isNaN(value)) return '-';
  return typeof value === 'number' && value !== 0 && Math.abs(value) < 1e-6
    ? value.toFixed(18).replace(/\.?0+$/, '')
    : String(value);
};

const fill = (text: string, values: LookupValues) =>
  text.replace(/\{\{(\w+)\}\}/g, (_, name: string) => format(values[name]));

/**
 * Finds the text of a key in the first language that has it. A key is "namespace:path", or only a path in the
 * given namespace; within the path, ":" is the same as ".". Without a match, returns the default text or the
 * key itself, without its namespace.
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
