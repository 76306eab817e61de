import type { RouteParams, TabName } from '@/core/navigation/routes';
import { settings } from '@/core/settings';

type Target<Name extends keyof RouteParams> = {
  screen: Name;
  params: NonNullable<RouteParams[Name]>;
};

export type LinkTarget = Target<'FaqArticleDetail'> | Target<'Tabbar'>;

/** Prefixes of the app's deep links: its URL schemes, and the hosts of its universal links. */
const PREFIXES = [
  'brellonix://',
  'rudodedidodiz://',
  ...(['qvstage', 'prod', 'singapore'] as const).map(name => `${settings.hosts[name].admin}/`),
];

const TABS = new Map<string, TabName>([
  ['openApp', 'Home'],
  ['openApp/markets', 'Markets'],
  ['openApp/community', 'Community'],
  ['openApp/profile', 'PersonalCenter'],
]);

const trimSlashes = (path: string) => path.replace(/^\/+|\/+$/g, '');

const parseQuery = (query: string) => {
  const values = new Map<string, string>();
  for (const piece of query.split('&')) {
    const [key = '', value = ''] = piece.split('=');
    if (!key) continue;
    try {
      values.set(decodeURIComponent(key), decodeURIComponent(value.replaceAll('+', ' ')));
    } catch {
      // ignore malformed escape sequences
    }
  }
  return values;
};

/** Parses a link to a help article. */
export const parseAppDeepLink = (path: string): Target<'FaqArticleDetail'> | undefined => {
  const [place = '', query = ''] = path.split('?');
  if (trimSlashes(place) !== 'openApp') return undefined;
  const values = parseQuery(query);
  const id = values.get('id') ?? '';
  if (values.get('type') !== 'faq' || !/^\d+$/.test(id) || Number(id) === 0) return undefined;
  return { screen: 'FaqArticleDetail', params: { articleId: Number(id) } };
};

/** Route that a deep link opens, or `undefined` for other links. */
export const linkTarget = (address: string): LinkTarget | undefined => {
  const prefix = PREFIXES.find(start => address.startsWith(start));
  if (prefix === undefined) return undefined;
  const path = address.slice(prefix.length);
  const tab = TABS.get(trimSlashes(path.replace(/[?#].*$/s, '')));
  return parseAppDeepLink(path) ?? (tab && { screen: 'Tabbar', params: { screen: tab } });
};
