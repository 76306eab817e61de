import axios from 'axios';
import { PLR_BASE_URL } from '@/core/environments';
import { log } from '@/core/log';
import type { Fields } from './game-page-api';
import { bearer } from './plr-request';
import { parseMessage, type Transport } from './transport';

const ACTION = 175;

const HAS_BODY = ['POST', 'PUT', 'PATCH', 'DELETE'];

type Request = {
  /** Starts with "/" and may contain a query. */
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

/** Whether a path contains "." or ".." segments, even if encoded repeatedly. */
const hasDotSegments = (path: string): boolean => {
  if (path.split(/[\\/]/).some(part => part === '.' || part === '..')) return true;
  const decoded = decodeURIComponent(path);
  return decoded !== path && hasDotSegments(decoded);
};

/**
 * Resolves a URL from the page. The request carries the user's token, so it must not leave the API of the
 * game server.
 */
export const resolveAddress = (url: unknown, base = PLR_BASE_URL) => {
  if (typeof url !== 'string' || !url.startsWith('/')) throw new Error('The URL is not a path.');
  const address = new URL(base + url);
  const { origin, pathname } = new URL(base);
  const isBelow = address.origin === origin && address.pathname.startsWith(`${pathname}/`);
  if (!isBelow || hasDotSegments(address.pathname))
    throw new Error('The URL leaves the game server.');
  return address.href;
};

const send = async ({ url, method = 'POST', params, body, headers }: Request) => {
  if (typeof method !== 'string') throw new Error('The method is not a string.');
  const verb = method.toUpperCase();
  const address = resolveAddress(url);
  const content = HAS_BODY.includes(verb) ? (body ?? params) : undefined;
  const isRecord = typeof content === 'object' && content !== null;
  // AxiosHeaders ignores case, so a header from the page cannot duplicate this one
  const given = new axios.AxiosHeaders(headers).set('Authorization', bearer());
  const answer = await axios.request<string>({
    method: verb,
    url: verb === 'GET' ? withQuery(address, params) : address,
    // objects are always sent as JSON, whatever content type the page sets
    data: isRecord ? JSON.stringify(content) : content,
    headers: isRecord ? given.set('Content-Type', 'application/json', false) : given,
    validateStatus: () => true,
    // parsing would round IDs with many digits
    responseType: 'text',
    transformResponse: text => text,
  });
  return answer.data;
};

/** Returns valid JSON unchanged and encodes any other text as a JSON string. */
const asJson = (text: string) => {
  try {
    JSON.parse(text);
    return text;
  } catch {
    return JSON.stringify(text);
  }
};

/**
 * Sends an arbitrary request of the page to the game server and replies with the raw response body, whatever
 * its status.
 */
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
