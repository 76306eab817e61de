/*
 * Tests uploads from `uploadImageToOss` down to the HTTP requests, against a simulated storage.
 * The fakes for `files.put` and `fetch` both lead to `answer`, which records the request in
 * `received` and asks `answerTo` for the response. Tests change `answerTo` or the configurations
 * given by `serverGives`, then check which requests were made. `beforeEach` resets this state, but
 * the cache of credentials lives on in its module, so file names must differ between tests.
 */
import { createHmac } from 'node:crypto';
import { request } from '@/core/request/request';
import { files } from '@/device/files';
import type { OssUploadConfig } from './credentials';
import type { UploadOptions } from './multipart';
import { uploadImageToOss } from './upload';

jest.mock('@/core/environments', () => ({ isDev: false }));
jest.mock('@/core/settings', () => ({ settings: { objectStorage: { domain: 'store.example' } } }));
jest.mock('@/core/request/request', () => ({ request: { get: jest.fn() } }));
// Jest hoists these mocks above the imports. This object starts empty and gets its methods in
// `beforeEach`.
jest.mock('@/device/files', () => ({ files: {} }));

const NOW = Date.parse('2026-03-07T04:00:00Z');
const MIB = 1024 * 1024;

type Received = { method: string; url: string; headers: Record<string, string>; body?: string };
type Answer = { status?: number; text?: string; headers?: Record<string, string> } | 'lost';

let received: Received[];
/** Response of the simulated storage; `undefined` for a successful one. */
let answerTo: (call: Received) => Answer | undefined | Promise<Answer | undefined>;
/** Names of the temporary files with parts. */
let parts: Set<string>;

const answer = async (call: Received) => {
  // Recorded before `answerTo` runs, so `received.length` already includes the current call there.
  received.push(call);
  const said = (await answerTo(call)) ?? {};
  if (said === 'lost') throw new Error('connection lost');
  // The slash in the ID shows whether it is encoded in later queries, as `a%2Fb`.
  const initiated = call.url.endsWith('?uploads')
    ? '<Result><UploadId>a/b</UploadId></Result>'
    : '';
  // `said` comes last to override the defaults: `{ headers: {} }` gives a successful response
  // without an ETag. By default, the ETag is the body in quotes.
  return { status: 200, text: initiated, headers: { ETag: `"${call.body}"` }, ...said };
};

/**
 * The default expiration has no time zone and is read as UTC, one hour after `NOW`.
 */
const config = (given: Partial<OssUploadConfig> = {}): OssUploadConfig => ({
  region: 'oss-east',
  bucket: 'media',
  stsToken: {
    accessKeyId: 'id',
    accessKeySecret: 'secret',
    securityToken: 'token',
    expiration: '2026-03-07T05:00:00',
  },
  ...given,
});

/**
 * Gives the configurations in turn, then repeats the last one for further requests.
 */
const serverGives = (...configs: OssUploadConfig[]) => {
  const get = jest.mocked(request.get);
  get.mockReset();
  for (const data of configs) get.mockResolvedValueOnce({ code: 200, msg: '', data });
  get.mockResolvedValue({ code: 200, msg: '', data: configs.at(-1) });
};

let count = 0;
/** File with a unique name, since credentials are cached by name. */
const photo = (given: Partial<Parameters<typeof uploadImageToOss>[0]> = {}) => ({
  uri: 'file:///photo.jpg',
  name: `${(count += 1)}.jpg`,
  type: 'image/jpeg',
  size: 100,
  ...given,
});

/**
 * A limit of 0 sends even a tiny file in parts, so that the tests can follow each request.
 */
const small: UploadOptions = { simpleUploadLimit: 0, partSize: 10, parallel: 2 };

beforeEach(() => {
  // Fixes the clock, on which the generated keys, the `Date` header and the expiry check depend.
  jest.useFakeTimers({ now: NOW });
  received = [];
  parts = new Set();
  answerTo = () => undefined;
  serverGives(config());
  Object.assign(files, {
    size: async () => 7,
    // The URI of a slice holds its name and its range, such as `name:0-10`. `remove` reads the
    // part before the first colon, and `put` sends the part after the last one as the body.
    slice: async (_: string, start: number, end: number, name: string) => {
      parts.add(name);
      return `${name}:${start}-${end}`;
    },
    remove: async (uri: string) => parts.delete(uri.split(':')[0] ?? ''),
    put: (body: string, url: string, headers: Record<string, string>) =>
      answer({ method: 'PUT', url, headers, body: body.split(':').at(-1) }),
  });
  // The headers are an empty list because the code passes them to `Object.fromEntries`. ETags are
  // needed just for parts, which go through `files.put`.
  globalThis.fetch = (async (url: string, { method, headers, body }: Received) => {
    const { status, text } = await answer({ method, url, headers, body });
    return { status, text: async () => text, headers: [] };
  }) as unknown as typeof fetch;
});

test('requests carry a valid signature', async () => {
  serverGives(config({ uploadUrl: '/avatars/我 1.jpg' }));
  await expect(uploadImageToOss(photo())).resolves.toEqual({
    filePath: 'avatars/我 1.jpg',
    url: 'https://media.oss-east.store.example/avatars/%E6%88%91%201.jpg',
  });
  const date = 'Sat, 07 Mar 2026 04:00:00 GMT';
  // The key is signed as plain text, although the URL contains it encoded. Node's own HMAC serves
  // as an independent check of the signature.
  const signed = `PUT\n\nimage/jpeg\n${date}\nx-oss-security-token:token\n/media/avatars/我 1.jpg`;
  expect(received[0]?.headers).toEqual({
    Authorization: `OSS id:${createHmac('sha1', 'secret').update(signed).digest('base64')}`,
    'Content-Type': 'image/jpeg',
    Date: date,
    'x-oss-security-token': 'token',
  });
});

const KEY = `upload/2026-03-07/${NOW}-`;

// In the first case, the two Chinese characters and the space each become a hyphen, which gives
// `---1.png` after the hyphen that ends `KEY`.
test.each<[string, Partial<OssUploadConfig>, string, { filePath: string; url: string }]>([
  [
    'a generated key',
    {},
    '报告 1.png',
    {
      filePath: `${KEY}---1.png`,
      url: `https://media.oss-east.store.example/${KEY}---1.png`,
    },
  ],
  [
    'an endpoint that already includes the bucket',
    { endpoint: 'https://media.cdn.example/', uploadUrl: 'a.jpg' },
    'a.jpg',
    { filePath: 'a.jpg', url: 'https://media.cdn.example/a.jpg' },
  ],
  [
    'a full URL from the server',
    { uploadUrl: 'https://cdn.example/x/%E6%88%91.jpg?v=1' },
    'b.jpg',
    { filePath: 'x/我.jpg', url: 'https://cdn.example/x/%E6%88%91.jpg?v=1' },
  ],
])('uploads to %s', async (_, given, name, place) => {
  serverGives(config(given));
  await expect(uploadImageToOss(photo({ name }))).resolves.toEqual(place);
});

test('credentials are never sent unencrypted', async () => {
  serverGives(config({ uploadUrl: 'http://cdn.example/a.jpg' }));
  await expect(uploadImageToOss(photo())).rejects.toThrow('未加密');
  expect(received).toEqual([]);
});

// More than 60 s must be left, so exactly 60 s isn't enough. 12:01:01+08:00 is 04:01:01 UTC, 61 s
// after `NOW`. An empty expiration parses to `NaN`, for which the comparison is false.
test.each([
  ['60 s left are renewed', '2026-03-07T04:01:00', 2],
  ['61 s left are reused', '2026-03-07T12:01:01+08:00', 1],
  ['no expiration are renewed', '', 2],
])('credentials with %s', async (_, expiration, requests) => {
  serverGives(config({ stsToken: { ...config().stsToken, expiration } }));
  const file = photo();
  await uploadImageToOss(file);
  await uploadImageToOss(file);
  expect(request.get).toHaveBeenCalledTimes(requests);
});

test('parallel uploads with the same name share one request for credentials', async () => {
  const file = photo();
  await Promise.all([uploadImageToOss(file), uploadImageToOss(file)]);
  expect(request.get).toHaveBeenCalledTimes(1);
  expect(received).toHaveLength(2);
});

// The number of requests for credentials equals the number of attempts, so each retry must fetch
// new ones instead of using the cache.
test.each<[string, Answer, number]>([
  ['HTTP 403 is retried', { status: 403 }, 3],
  ['a rejected key is retried', { status: 400, text: '<Code>InvalidAccessKeyId</Code>' }, 3],
  ['HTTP 500 is not retried', { status: 500 }, 1],
  ['a lost connection is not retried', 'lost', 1],
])('%s', async (_, said, attempts) => {
  answerTo = () => said;
  await expect(uploadImageToOss(photo())).rejects.toThrow();
  expect(received).toHaveLength(attempts);
  expect(request.get).toHaveBeenCalledTimes(attempts);
});

test('a retry with new credentials succeeds', async () => {
  answerTo = () => (received.length === 1 ? { status: 403 } : undefined);
  await expect(uploadImageToOss(photo())).resolves.toBeDefined();
});

// 100 MiB in parts of 1 MiB make 100 requests, plus one to start and one to complete: 102. For a
// size of 0, the simulated `files.size` reports 7 bytes, far below the limit.
test.each([
  ['just below the limit is sent in one request', 100 * MIB - 1, 1],
  ['at the limit is sent in parts', 100 * MIB, 102],
  ['of unknown size is measured first', 0, 1],
])('a file %s', async (_, size, requests) => {
  await uploadImageToOss(photo({ size }));
  expect(received).toHaveLength(requests);
});

test('a multipart upload sends the parts, then their list in order', async () => {
  const progress: number[] = [];
  const options = { ...small, onProgress: (part: number) => progress.push(part) };
  await uploadImageToOss(photo({ size: 25 }), options);

  const steps = received.map(({ method, url }) => `${method} ${url.split('?')[1]}`);
  const part = (number: number) => `PUT partNumber=${number}&uploadId=a%2Fb`;
  expect(steps).toEqual(['POST uploads', part(1), part(2), part(3), 'POST uploadId=a%2Fb']);
  // Replacing the tags with spaces leaves the numbers and ETags, which here are the byte ranges of
  // the parts.
  expect(received.at(-1)?.body?.replace(/<.*?>/g, ' ').trim().split(/ +/)).toEqual([
    ...['1', '"0-10"', '2', '"10-20"', '3', '"20-25"'],
  ]);
  // 10 of 25 bytes are 0.4 and 20 are 0.8. The last part brings the first 1, and the completed
  // upload the second.
  expect(progress).toEqual([0.4, 0.8, 1, 1]);
  expect(parts.size).toBe(0);
});

test('after a failed part no further part is sent, and the upload is aborted once the others have ended', async () => {
  let finishSecond = () => {};
  // Part 1 fails for lack of an ETag while part 2 stays open until `finishSecond` is called.
  answerTo = ({ url }) => {
    if (url.includes('partNumber=1&')) return { headers: {} };
    if (url.includes('partNumber=2&')) {
      return new Promise(resolve => (finishSecond = () => resolve(undefined)));
    }
  };
  const outcome = uploadImageToOss(photo({ size: 100 }), small).catch(
    (error: Error) => error.message,
  );
  // Lets the pending promises settle. Part 1 has failed by now, but no DELETE may be sent while
  // part 2 is still running.
  await jest.advanceTimersByTimeAsync(1000);
  expect(received.map(({ method }) => method)).toEqual(['POST', 'PUT', 'PUT']);

  finishSecond();
  await expect(outcome).resolves.toBe('OSS Part 1 上传成功但缺少 ETag');
  expect(received.map(({ method }) => method)).toEqual(['POST', 'PUT', 'PUT', 'DELETE']);
  expect(parts.size).toBe(0);
});

test('an aborted upload sends nothing', async () => {
  const { signal } = new AbortController();
  // An own property hides the getter of the prototype, so the signal reads as aborted without an
  // abort event.
  Object.defineProperty(signal, 'aborted', { value: true });
  await expect(uploadImageToOss(photo(), { signal })).rejects.toMatchObject({ name: 'AbortError' });
  expect(received).toEqual([]);
});
