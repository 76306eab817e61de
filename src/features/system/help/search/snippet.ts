import { withoutTags } from '../article/sections';

const ENTITIES: readonly (readonly [RegExp, string])[] = [
  [/&nbsp;/gi, ' '],
  [/&amp;/gi, '&'],
  [/&lt;/gi, '<'],
  [/&gt;/gi, '>'],
  [/&quot;/gi, '"'],
  [/&#39;/gi, "'"],
];

const LEADING_LENGTH = 18;
const SNIPPET_LENGTH = 100;

export const htmlToPlainText = (html: string) =>
  ENTITIES.reduce((text, [name, character]) => text.replace(name, character), withoutTags(html))
    .replace(/\s+/g, ' ')
    .trim();

/** Excerpt around the first occurrence of the keyword. */
export const getSearchSnippet = (content: string, keyword: string) => {
  const text = htmlToPlainText(content);
  const start = Math.max(0, text.toLowerCase().indexOf(keyword.toLowerCase()) - LEADING_LENGTH);
  const end = start + SNIPPET_LENGTH;
  return `${start > 0 ? '……' : ''}${text.slice(start, end)}${end < text.length ? '……' : ''}`;
};
