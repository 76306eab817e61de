import { getFaqArticleShareUrl } from './share-link';

jest.mock('@/core/environments', () => ({ BASE_WEBVIEW_URL: 'https://pages.example/ex-h5/' }));

test('a title cannot inject parameters', () => {
  expect(getFaqArticleShareUrl(7, { title: 'A&id=8', description: '来自', lang: 'en' })).toBe(
    'https://pages.example/ex-h5/#/share?type=faq&id=7&lang=en&title=A%26id%3D8&description=%E6%9D%A5%E8%87%AA',
  );
});

test.each([
  ['EN', 'en'],
  ['en-US', 'en'],
  ['en_GB', 'en'],
  ['zh-CN', 'zh'],
  ['english', 'zh'],
  ['', 'zh'],
])('language %p becomes %s', (lang, expected) => {
  expect(getFaqArticleShareUrl(7, { lang })).toContain(`&lang=${expected}`);
});
