/** Matches an `h5` element with its opening tag and its content. */
const HEADING = /(<h5\b[^>]*>)([\s\S]*?)<\/h5\s*>/gi;
/** Matches the `id` attribute; the last match is used. */
const ID = /\bid=(?:"([^"']+)"|'([^"']+)')/gi;

type Heading = { id: string; title: string; start: number };

export const withoutTags = (html: string) => html.replace(/<[^>]*>/g, '');

const headingsOf = (html: string): Heading[] =>
  [...html.matchAll(HEADING)].flatMap(({ index, 1: tag = '', 2: content = '' }) => {
    const id = [...tag.matchAll(ID)].at(-1);
    return id
      ? [{ id: id[1] ?? id[2] ?? '', title: withoutTags(content).trim(), start: index }]
      : [];
  });

/** Entries of the table of contents. */
export const extractFaqCatalogFromHtml = (html: string) =>
  headingsOf(html).map(({ id, title }) => ({ id, title }));

/** Splits an article before each heading with an ID. */
export const splitHtmlByH5 = (html: string) => {
  const headings = headingsOf(html);
  return {
    introductionHtml: html.slice(0, headings[0]?.start),
    sections: headings.map(({ id, start }, place) => ({
      id,
      html: html.slice(start, headings[place + 1]?.start),
    })),
  };
};

export const countWords = (html: string) => withoutTags(html).replace(/\s/g, '').length;

export const tagsOf = (names: string | null | undefined) =>
  (names ?? '')
    .split(/[,，]/)
    .map(name => name.trim())
    .filter(Boolean);
