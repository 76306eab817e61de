import axios from 'axios';
import { PLR_BASE_URL } from '@/core/environments';
import { log } from '@/core/log';
import type { Fields } from './game-page-api';
import { bearer } from './plr-request';
import { parseMessage, type Transport } from './transport';

const ACTION = 175;

const HAS_BODY = ['POST', 'PUT', 'PATCH', 'DELETE'];

type Request = {
  /** Begins with "/"; may hold a query. */
  url?: unknown;
  method?: unknown;
  params?: Fields;
  body?: unknown;
  headers?: Record<string, string>;
};

const isPresent = ([, value]: [string, unknown]) => value !== undefined && value !== null;

const asText = (value: unknown) =>
  typeof value === 'object' ? JSON.stringify(value) : String(value);

const withQuery = (url: string, params: Fields = {}) => {
  const given = Object.entries(params).filter(isPresent);
  const query = new URLSearchParams(given.map(([name, value]) => [name, asText(value)]));
  return given.length ? `${url}${url.includes('?') ? '&' : '?'}${query}` : url;
};

/** Whether a path steps out of its place, however often that is encoded. */
const climbs = (path: string): boolean => {
  if (path.split(/[\\/]/).some(part => part === '.' || part === '..')) return true;
  const decoded = decodeURIComponent(path);
  return decoded !== path && climbs(decoded);
};

/** The request carries the user's login, so it may lead nowhere but to the game server's own interface. */
export const resolveAddress = (url: unknown, base = PLR_BASE_URL) => {
  if (typeof url !== 'string' || !url.startsWith('/')) throw new Error('The url is no path.');
  const address = new URL(base + url);
  const { origin, pathname } = new URL(base);
  const isBelow = address.origin === origin && address.pathname.startsWith(`${pathname}/`);
  if (!isBelow || climbs(address.pathname)) throw new Error('The url leaves the game server.');
  return address.href;
};

const send = async ({ url, method = 'POST', params, body, headers }: Request) => {
  if (typeof method !== 'string') throw new Error('The method is no text.');
  const verb = method.toUpperCase();
  const address = resolveAddress(url);
  const content = HAS_BODY.includes(verb) ? (body ?? params) : undefined;
  const isRecord = typeof content === 'object' && content !== null;
  // no name may stand there twice, in whatever letters
  const given = new axios.AxiosHeaders(headers).set('Authorization', bearer());
  const answer = await axios.request<string>({
    method: verb,
    url: verb === 'GET' ? withQuery(address, params) : address,
    // a record is sent as JSON, whatever the page calls it
    data: isRecord ? JSON.stringify(content) : content,
    headers: isRecord ? given.set('Content-Type', 'application/json', false) : given,
    validateStatus: () => true,
    // ids of many digits stay as they are
    responseType: 'text',
    transformResponse: text => text,
  });
  return answer.data;
};

/** JSON goes on as it came; any other text becomes a JSON text. */
const asJson = (text: string) => {
  try {
    JSON.parse(text);
    return text;
  } catch {
    return JSON.stringify(text);
  }
};

/** The page names a request to the game server, and gets the bare answer, whatever its status. */
export const handleDynamicPassThrough = async (message: unknown, { reply }: Transport) => {
  let requestId = '';
  try {
    const request = parseMessage(message) as Request & { requestId?: string };
    requestId = request.requestId ?? '';
    reply(ACTION, asJson(await send(request)), requestId);
  } catch (failure) {
    const reason = (failure instanceof Error && failure.message) || '接口异常';
    log(`=> Action ${ACTION} Error`, reason);
    reply(ACTION, `error: ${reason}`, requestId);
  }
};
