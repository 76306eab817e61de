/** An `h5` with an `id`: its opening tag, and what stands between the tags. */
const HEADING = /(<h5\b[^>]*>)([\s\S]*?)<\/h5\s*>/gi;
/** "id=" at the start of a word; the last one counts. */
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

/** What an article's contents list. */
export const extractFaqCatalogFromHtml = (html: string) =>
  headingsOf(html).map(({ id, title }) => ({ id, title }));

/** Cuts an article before each heading of its contents. */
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
