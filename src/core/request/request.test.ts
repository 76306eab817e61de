import axios, { AxiosError, type InternalAxiosRequestConfig } from 'axios';
import { MyAlert } from '@/core/overlays/alert';
import { Toast } from '@/core/overlays/toast';
import { Totp } from '@/core/overlays/totp';
import { initI18n } from '@/localisation/i18n';
import type { RequestOptions } from './request';
import { result, wholeResult } from './result';

jest.mock('@/device/storage', () => ({ keyValueStorage: { getItem: () => null } }));
jest.mock('@/core/environments', () => ({ BASE_URL: 'https://platform.test/apiv2' }));
jest.mock('@/core/log', () => ({ log: () => {} }));
/** Network types at the next checks. The last one stays. */
let mockNetworks = ['wifi'];
jest.mock('@/device/network', () => ({
  network: {
    current: async () => {
      const [type, ...later] = mockNetworks;
      if (later.length > 0) mockNetworks = later;
      return { type };
    },
  },
}));
const mockResets: string[] = [];
jest.mock('@/core/navigation/ref', () => ({
  createPageCheck: () => () => true,
  resetToSimple: (name: string) => mockResets.push(name),
}));

type Answer =
  { status?: number; body?: unknown; date?: string; after?: Promise<unknown> } | 'no answer';

const sent: InternalAxiosRequestConfig[] = [];
let answer: Answer = {};
const toasts: string[] = [];
const alerts: unknown[] = [];

axios.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
  sent.push(config);
  if (answer === 'no answer') throw new AxiosError('Network Error', 'ERR_NETWORK', config);
  const { status = 200, body: data = { code: 200 }, date, after } = answer;
  await after;
  const response = { data, status, statusText: '', headers: { date }, config };
  if (status >= 300) throw new AxiosError('refused', undefined, config, undefined, response);
  return response;
};

// required after setting the adapter, which axios copies on creation
const { connectSession, request } = require('./request') as typeof import('./request');
const { carryOut } = require('./carry-out') as typeof import('./carry-out');

let token = '';
const logout = jest.fn(async () => {
  token = '';
});
connectSession({ token: () => token, logout });

beforeEach(async () => {
  await initI18n('zh');
  jest.useFakeTimers({ now: 1_750_000_000_000 });
  [sent, toasts, alerts, mockResets].forEach(list => (list.length = 0));
  logout.mockClear();
  answer = {};
  mockNetworks = ['wifi'];
  token = 'present';
  Toast.register({ show: ({ message }) => toasts.push(message), remove: () => {} });
  Totp.register({ show: () => {}, dismiss: () => {} });
  MyAlert.register({ show: ({ title }) => alerts.push(title), hide: () => {} });
});
afterEach(() => {
  jest.runAllTimers();
  jest.useRealTimers();
});

const address = () => {
  const [config] = sent;
  return config && axios.getUri(config);
};
const header = (name: string) => sent[0]?.headers.get(name);

test.each<[rule: string, path: string, options: RequestOptions, expected: string]>([
  ['the prefix is added', '/order/page', {}, 'https://platform.test/apiv2/admin/order/page'],
  [
    'an existing prefix is not repeated',
    '/admin/order/page',
    {},
    'https://platform.test/apiv2/admin/order/page',
  ],
  [
    'a different prefix',
    '/x',
    { API_URL_PREFIX_FIELD: '/game' },
    'https://platform.test/apiv2/game/x',
  ],
  ['no prefix', '/qel/pay', { notPrefix: true }, 'https://platform.test/apiv2/qel/pay'],
  [
    'another host is ignored',
    'https://elsewhere.test/x',
    { notPrefix: true },
    'https://platform.test/apiv2/https://elsewhere.test/x',
  ],
])('request URL: %s', async (_, path, options, expected) => {
  await request.post(path, {}, options);
  expect(address()).toBe(expected);
});

test('a response without the expected data fails with an error message', async () => {
  const logIn = () => result(request.post('/x', {}, { expects: Boolean }));
  for (const data of [null, []]) {
    answer = { body: { code: 200, data } };
    expect(await logIn()).toEqual([{ code: 200, msg: '请求失败' }, undefined]);
  }
  expect(toasts).toEqual(['请求失败', '请求失败']);
  answer = { body: { code: 200, data: { token: 'abc' } } };
  expect(await logIn()).toEqual([null, { token: 'abc' }]);
});

test('headers contain the token, the language and custom values', async () => {
  await request.get('/x', undefined, { headers: { 'X-Device-Model': 'Google-Pixel' } });
  expect(['Authorization', 'X-Lang', 'X-Platform', 'X-Device-Model'].map(header)).toEqual([
    'Bearer present',
    'zh-CN',
    'varnel',
    'Google-Pixel',
  ]);

  sent.length = 0;
  token = '';
  await initI18n('en');
  await request.get('/x');
  expect(['Authorization', 'X-Lang'].map(header)).toEqual([undefined, 'en-US']);
});

const LISTED = '/system/auth/login/v3';

test.each<[string, () => Promise<unknown>, body: object | undefined, query: object | undefined]>([
  [
    'a listed path',
    () => request.post(LISTED, { username: 'a' }),
    { totpBatchCode: '1750000000000', username: 'a' },
    undefined,
  ],
  [
    'an existing batch code is kept',
    () => request.put(LISTED, { totpBatchCode: '' }),
    { totpBatchCode: '' },
    undefined,
  ],
  [
    'a GET request has it in the query',
    () => request.get(LISTED),
    undefined,
    { totpBatchCode: 1_750_000_000_000 },
  ],
  [
    'not for a path without the prefix',
    () => request.post(LISTED, {}, { notPrefix: true }),
    {},
    undefined,
  ],
  ['not for a longer path', () => request.post(`${LISTED}/x`, {}), {}, undefined],
])('batch codes: %s', async (_, call, body, query) => {
  await call();
  expect(sent[0]?.data && JSON.parse(sent[0].data)).toEqual(body);
  expect(sent[0]?.params).toEqual(query);
});

const NETWORK = '网络异常，请稍后重试';

test.each<[string, Answer, error: object | null, toast: string | undefined, path?: string]>([
  ['success', { body: { code: 200, data: 1 } }, null, undefined],
  ['the bare value true', { body: true }, null, undefined],
  [
    'an error code',
    { body: { code: 3004, msg: '未注册' } },
    { code: 3004, msg: '未注册' },
    '未注册',
  ],
  ['an error code without a message', { body: { code: 500 } }, { code: 500 }, NETWORK],
  ['a web page', { body: '<html>' }, {}, NETWORK],
  ['an empty body', { body: '' }, {}, NETWORK],
  ['code 401', { body: { code: 401, msg: 'x' } }, { code: 401, msg: 'x' }, undefined],
  ['status 404', { status: 404, body: { msg: 'x' } }, { code: 404, msg: 'x' }, '请求的资源不存在'],
  ['status 502', { status: 502, body: '<html>' }, { message: 'refused' }, '服务不可用，请稍后再试'],
  ['status 400', { status: 400, body: { msg: 'x' } }, { code: 400, msg: 'x' }, 'x'],
  ['a gateway timeout', { status: 504, body: '' }, { message: 'refused' }, NETWORK],
  ['no response', 'no answer', { message: 'Network Error' }, NETWORK],
  ['a raw path', { body: { code: 500 } }, null, undefined, '/system/file/stream'],
  ['another raw path', { body: { code: 3500 } }, null, undefined, '/user/recharge/order/pay'],
  [
    'a raw path with status 500',
    { status: 500, body: {} },
    {},
    '服务器错误，请稍后重试',
    '/system/file/stream',
  ],
])('result and toast for %s', async (_, given, error, toast, path = '/x') => {
  answer = given;
  const [failure, body] = await wholeResult(request.get(path));
  expect(failure).toEqual(error);
  expect(body).toEqual(error ? undefined : typeof given === 'object' && given.body);
  expect(toasts).toEqual(toast === undefined ? [] : [toast]);

  toasts.length = 0;
  await result(request.get(path, undefined, { ignoreError: true }));
  expect(toasts).toEqual([]);
  expect([logout.mock.calls.length, alerts.length]).toEqual([0, 0]);
});

const OPEN = '结果未确认\n可能已经成功，请先查看记录';

test.each<[string, Answer, hasHappened: boolean, outcome: object, toast: string[]]>([
  ['the response was lost', 'no answer', true, [null, true], []],
  [
    'the request was lost',
    'no answer',
    false,
    [{ message: 'Network Error', msg: OPEN }, undefined],
    [OPEN],
  ],
  [
    'the server failed after the change',
    { status: 500, body: { code: 500 } },
    true,
    [null, true],
    [],
  ],
  [
    'the request was rejected',
    { body: { code: 500, msg: '余额不足' } },
    true,
    [{ code: 500, msg: '余额不足' }, undefined],
    ['余额不足'],
  ],
  [
    'the server failed, perhaps after the change',
    { status: 500, body: { code: 500, msg: '余额不足' } },
    false,
    [{ msg: `余额不足\n${OPEN}` }, undefined],
    [`余额不足\n${OPEN}`],
  ],
  ['the request succeeded', { body: { code: 200, data: 7 } }, false, [null, 7], []],
  ['the response has no data', { body: { code: 200, data: null } }, true, [null, true], []],
  [
    'the response has no data, and nothing was changed',
    { body: { code: 200, data: null } },
    false,
    [{ code: 200, msg: OPEN, lacksData: true }, undefined],
    [OPEN],
  ],
  [
    'the response says that nothing was done',
    { body: { code: 200, data: false } },
    true,
    [{ code: 200, msg: '请求失败' }, undefined],
    ['请求失败'],
  ],
])('carryOut: %s', async (_, given, hasHappened, expected, expectedToasts) => {
  answer = given;
  const outcome = await carryOut(
    quiet => result(request.post('/x', {}, { expects: Boolean, ...quiet })),
    async () => {
      expect(toasts).toEqual([]);
      return hasHappened;
    },
  );
  expect([outcome, toasts]).toEqual([expected, expectedToasts]);
});

test.each([
  ['without a network nothing was sent', ['none'], { msg: NETWORK, isUnsent: true }],
  ['a network that appears with the request may have carried it', ['none', 'wifi'], { msg: OPEN }],
  ['a network that disappears after the request, too', ['wifi', 'none'], { msg: OPEN }],
])('no response: %s', async (_, networks, expected) => {
  answer = 'no answer';
  mockNetworks = networks;
  const lookUp = jest.fn(async () => false as const);
  const [failure] = await carryOut(quiet => result(request.post('/x', {}, quiet)), lookUp);
  expect(failure).toEqual({ message: 'Network Error', ...expected });
  expect([toasts, lookUp.mock.calls.length]).toEqual([
    [expected.msg],
    'isUnsent' in expected ? 0 : 1,
  ]);
});

test('a reload that fails after an uncertain request does not ask the user to try again', async () => {
  answer = 'no answer';
  await carryOut(
    quiet => result(request.post('/x', {}, quiet)),
    async () => false,
  );
  await result(request.get('/balance'));
  expect(toasts).toEqual([OPEN]);
  jest.advanceTimersByTime(7000);
  await result(request.get('/balance'));
  expect(toasts).toEqual([OPEN, NETWORK]);
});

test('the server’s clock is known from the first response, despite a wrong phone clock and old responses', async () => {
  const steps = [
    ['get', '12:00:00', '12:00:00'],
    ['get', '11:00:00', '12:00:00'],
    ['get', '12:00:01', '12:00:01'],
    ['post', '11:59:00', '11:59:00'],
  ] as const;
  for (const [method, sentAt, expected] of steps) {
    answer = { date: `Wed, 01 May 2030 ${sentAt} GMT` };
    await request[method]('/x');
    expect(new Date(request.now()).toISOString()).toBe(`2030-05-01T${expected}.000Z`);
  }
});

test('code 5144 asks the user to verify their identity again, regardless of the status', async () => {
  answer = { status: 401, body: { code: 5144, msg: 'x' } };
  const [error] = await result(request.get('/x'));
  expect([error?.code, alerts, toasts]).toEqual([5144, ['重新认证提示'], []]);
  expect(logout).not.toHaveBeenCalled();
});

test('a path with a missing value is never sent', async () => {
  const [error] = await result(request.get('/order/detail/\0'));
  expect([error === null, sent.length]).toEqual([false, 0]);
});

describe('an expired login', () => {
  const expired = { status: 401, body: { code: 401 } };
  const call = (options?: RequestOptions) => result(request.get('/x', undefined, options));

  test('logs the user out once, and ignores further responses for a while', async () => {
    answer = expired;
    await Promise.all([call({ ignoreError: true }), call()]);
    expect([mockResets, toasts]).toEqual([['CodeLogin'], ['登录过期，请重新登录']]);

    jest.advanceTimersByTime(1000);
    await call();
    expect(logout).toHaveBeenCalledTimes(1);
    jest.advanceTimersByTime(1000);
    await call();
    expect(logout).toHaveBeenCalledTimes(2);
  });

  test('does not affect a newer login', async () => {
    let arrive = () => {};
    answer = { ...expired, after: new Promise<void>(resolve => (arrive = resolve)) };
    const late = call();
    token = 'newer';
    arrive();
    await late;
    expect([logout.mock.calls.length, token]).toEqual([0, 'newer']);
  });
});
