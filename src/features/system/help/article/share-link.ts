import { BASE_WEBVIEW_URL } from '@/core/environments';

type Options = { title?: string; description?: string; lang?: string };

/** URL of the public web page of an article. */
export const getFaqArticleShareUrl = (id: string | number, options: Options = {}) => {
  const { title, description, lang = '' } = options;
  const values = {
    type: 'faq',
    id: String(id),
    lang: /^en(?:[-_]|$)/i.test(lang) ? 'en' : 'zh',
    title,
    description,
  };
  const query = Object.entries(values)
    .filter(([, value]) => value)
    .map(([name, value]) => `${name}=${encodeURIComponent(value ?? '')}`)
    .join('&');
  return `${BASE_WEBVIEW_URL.replace(/\/$/, '')}/#/share?${query}`;
};
