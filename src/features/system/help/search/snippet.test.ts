import { getSearchSnippet, htmlToPlainText } from './snippet';

test('markup becomes plain text', () => {
  expect(htmlToPlainText('<p>a&nbsp;&amp;&lt;b&gt;</p>\n <p>&quot;it&#39;s&quot;</p>')).toBe(
    'a &<b> "it\'s"',
  );
});

test.each([
  ['far in the text', `<p>${'x'.repeat(30)}App${'y'.repeat(200)}</p>`, 'app', /^……x{18}App.*……$/],
  ['at its begin', `<p>App${'y'.repeat(10)}</p>`, 'app', /^Appy{10}$/],
  ['nowhere', 'z'.repeat(101), 'app', /^z{100}……$/],
])('a snippet shows a keyword that stands %s', (_, content, keyword, expected) => {
  expect(getSearchSnippet(content, keyword)).toMatch(expected);
});
