import { getSearchSnippet, htmlToPlainText } from './snippet';

test('markup becomes plain text', () => {
  expect(htmlToPlainText('<p>a&nbsp;&amp;&lt;b&gt;</p>\n <p>&quot;it&#39;s&quot;</p>')).toBe(
    'a &<b> "it\'s"',
  );
});

test.each([
  ['in the middle', `<p>${'x'.repeat(30)}App${'y'.repeat(200)}</p>`, 'app', /^……x{18}App.*……$/],
  ['at the start', `<p>App${'y'.repeat(10)}</p>`, 'app', /^Appy{10}$/],
  ['without a match', 'z'.repeat(101), 'app', /^z{100}……$/],
])('snippet for a keyword %s', (_, content, keyword, expected) => {
  expect(getSearchSnippet(content, keyword)).toMatch(expected);
});
