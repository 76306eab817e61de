import { countWords, extractFaqCatalogFromHtml, splitHtmlByH5, tagsOf } from './sections';

const ARTICLE = [
  '<p>Before</p>',
  '<h5 id="one">First <b>steps</b></h5><p>A</p>',
  '<h5>Without an id</h5><p>B</p>',
  `<H5 class="x" data-id='old' ID='two'>\n Second </H5><p>C</p>`,
].join('');

test('headings with an ID define the table of contents and the sections', () => {
  expect(extractFaqCatalogFromHtml(ARTICLE)).toEqual([
    { id: 'one', title: 'First steps' },
    { id: 'two', title: 'Second' },
  ]);
  const { introductionHtml, sections } = splitHtmlByH5(ARTICLE);
  expect(introductionHtml).toBe('<p>Before</p>');
  expect(sections.map(({ id }) => id)).toEqual(['one', 'two']);
  expect(sections[0]?.html).toContain('Without an id');
  expect(introductionHtml + sections.map(({ html }) => html).join('')).toBe(ARTICLE);
});

test('an article without headings with an ID is all introduction', () => {
  const plain = '<p>Hello</p><h5 uid="x">No</h5><h5 id="">No</h5>';
  expect(splitHtmlByH5(plain)).toEqual({ introductionHtml: plain, sections: [] });
});

test('the word count ignores markup and spaces; tags are split at both kinds of comma', () => {
  expect(countWords('<p>Hello \n world</p>')).toBe(10);
  expect(tagsOf('a, b，c,,d')).toEqual(['a', 'b', 'c', 'd']);
  expect(tagsOf(null)).toEqual([]);
});
