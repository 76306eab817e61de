import type { DefaultKey, defaultTexts } from './default-texts';
import type { tables as english } from './en/tables';
import type { tables as chinese } from './zh/tables';

type Chinese = typeof chinese;
type English = typeof english;

export type AppLanguage = 'zh' | 'en';

export type TranslationNamespace = keyof Chinese;

/** Paths of a namespace, including those that exist in only one language. */
type PathOf<Namespace extends TranslationNamespace> = (
  keyof Chinese[Namespace] | keyof English[Namespace]
) &
  string;

export type TextKey = {
  [Namespace in TranslationNamespace]: `${Namespace}:${PathOf<Namespace>}`;
}[TranslationNamespace];

/** Type of a table entry: a text, or an array of texts. */
type Stored<Namespace extends TranslationNamespace, Path> = Path extends keyof Chinese[Namespace]
  ? Chinese[Namespace][Path]
  : Path extends keyof English[Namespace]
    ? English[Namespace][Path]
    : never;

type Entry<Key> = Key extends `${infer Namespace extends TranslationNamespace}:${infer Path}`
  ? Stored<Namespace, Path>
  : never;

type Placeholder<Text> = Text extends `${string}{{${infer Name}}}${infer Rest}`
  ? Name | Placeholder<Rest>
  : never;

/** Key with its namespace for a text without placeholders, such as a label. */
export type LabelKey = {
  [Key in TextKey]: Entry<Key> extends `${string}{{${string}` | readonly string[] ? never : Key;
}[TextKey];

type Values<Text> = [Placeholder<Text>] extends [never]
  ? [values?: { count: number }]
  : [values: Record<Placeholder<Text>, string | number>];

type Found<Text> = Text extends readonly string[] ? Text : string;

/** Type of `t`, which checks keys and placeholder values. Keys without a prefix belong to `Namespace`. */
export interface Lookup<Namespace extends TranslationNamespace> {
  <Path extends PathOf<Namespace>>(
    path: Path,
    ...values: Values<Stored<Namespace, Path>>
  ): Found<Stored<Namespace, Path>>;
  <Key extends TextKey>(key: Key, ...values: Values<Entry<Key>>): Found<Entry<Key>>;
  <Key extends DefaultKey>(key: Key, ...values: Values<(typeof defaultTexts)[Key]['zh']>): string;
  /** Adds no key, but lets the compiler report a wrong key instead of missing values. */
  (key: LabelKey): string;
}
