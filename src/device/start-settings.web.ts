import type { StartSettings } from './types/system';

/**
 * Start settings from the page's address:
 * `?os=ios&env=singapore&link=…&simulate.storefront=SGP#/FeedbackDetail?{"id":"12"}`.
 * The route and its parameters follow "#", which is never sent to a server.
 */
const query = new URLSearchParams(window.location.search);
const stored = window.localStorage.getItem('APP_ENV_OVERRIDE');

const readScreen = () => {
  const [, name, params] = /^#\/(\w+)(?:\?(.*))?$/s.exec(decodeURI(window.location.hash)) ?? [];
  if (!name) return undefined;
  return { name, params: params ? (JSON.parse(params) as Record<string, unknown>) : undefined };
};

const simulate: Record<string, string> = {};
for (const [name, value] of query) {
  if (name.startsWith('simulate.')) simulate[name.slice('simulate.'.length)] = value;
}

export const startSettings: StartSettings = {
  environment: query.get('env') ?? stored ?? 'dev',
  localPlatform: query.get('server') ?? window.location.origin,
  screen: readScreen(),
  link: query.get('link') ?? undefined,
  simulate,
};
