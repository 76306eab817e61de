import { withoutTags } from '../article/sections';

const CHARACTERS: readonly (readonly [RegExp, string])[] = [
  [/&nbsp;/gi, ' '],
  [/&amp;/gi, '&'],
  [/&lt;/gi, '<'],
  [/&gt;/gi, '>'],
  [/&quot;/gi, '"'],
  [/&#39;/gi, "'"],
];

const BEFORE = 18;
const LENGTH = 100;

export const htmlToPlainText = (html: string) =>
  CHARACTERS.reduce((text, [name, character]) => text.replace(name, character), withoutTags(html))
    .replace(/\s+/g, ' ')
    .trim();

/** What an article says around the first place of the keyword. */
export const getSearchSnippet = (content: string, keyword: string) => {
  const text = htmlToPlainText(content);
  const start = Math.max(0, text.toLowerCase().indexOf(keyword.toLowerCase()) - BEFORE);
  const end = start + LENGTH;
  return `${start > 0 ? '……' : ''}${text.slice(start, end)}${end < text.length ? '……' : ''}`;
};
