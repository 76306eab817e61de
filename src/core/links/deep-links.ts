import type { RouteParams, TabName } from '@/core/navigation/routes';
import { settings } from '@/core/settings';

type Target<Name extends keyof RouteParams> = {
  screen: Name;
  params: NonNullable<RouteParams[Name]>;
};

export type LinkTarget = Target<'FaqArticleDetail'> | Target<'Tabbar'>;

/** What the app's links begin with: its own schemes, and the hosts that the phones hand over to it. */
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
      // a piece that is no text says nothing
    }
  }
  return values;
};

/** The help article that a link names. */
export const parseAppDeepLink = (path: string): Target<'FaqArticleDetail'> | undefined => {
  const [place = '', query = ''] = path.split('?');
  if (trimSlashes(place) !== 'openApp') return undefined;
  const values = parseQuery(query);
  const id = values.get('id') ?? '';
  if (values.get('type') !== 'faq' || !/^\d+$/.test(id) || Number(id) === 0) return undefined;
  return { screen: 'FaqArticleDetail', params: { articleId: Number(id) } };
};

/** Where a link leads; nowhere when it is none of the app's. */
export const linkTarget = (address: string): LinkTarget | undefined => {
  const prefix = PREFIXES.find(start => address.startsWith(start));
  if (prefix === undefined) return undefined;
  const path = address.slice(prefix.length);
  const tab = TABS.get(trimSlashes(path.replace(/[?#].*$/s, '')));
  return parseAppDeepLink(path) ?? (tab && { screen: 'Tabbar', params: { screen: tab } });
};
