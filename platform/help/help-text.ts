import type { Translated } from '../base/translated';

export type HelpText = {
  title: Translated;
  /** Comma-separated. */
  tags: Translated;
  /**
   * One paragraph per line. Lines that start with "#" are headings, which the table of contents
   * lists.
   */
  body: Translated;
};

export type HelpCategory = {
  name: Translated;
  tools: readonly (readonly [code: string, name: Translated, icon: string])[];
  articles: readonly HelpText[];
};

export const article = (title: Translated, tags: Translated, body: Translated): HelpText => ({
  title,
  tags,
  body,
});
