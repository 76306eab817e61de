import axios, { AxiosError, type InternalAxiosRequestConfig } from 'axios';
import { MyAlert } from '@/core/overlays/alert';
import { StepUps } from '@/core/overlays/step-ups';
import { Toast } from '@/core/overlays/toast';
import { Totp } from '@/core/overlays/totp';
import { initI18n } from '@/localisation/i18n';
import type { RequestOptions } from './request';

jest.mock('@/device/storage', () => ({ keyValueStorage: { getItem: () => null } }));
jest.mock('@/core/environments', () => ({ BASE_URL: 'https://platform.test' }));
jest.mock('@/core/log', () => ({ log: () => {} }));

type Answer = { status?: number; code?: number; msg?: string };

const steps = new StepUps();
const alert = jest.fn();
const sent: { totpBatchCode?: string; totpCode?: string }[] = [];
let answers: Answer[] = [];

/** Returns `answers` one after the other. */
axios.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
  sent.push(JSON.parse(config.data));
  const { status = 200, ...data } = answers.shift() ?? { code: 200 };
  const response = { data, status, statusText: '', headers: {}, config };
  if (status >= 300) throw new AxiosError('refused', undefined, config, undefined, response);
  return response;
};

// required after setting the adapter, which axios copies on creation
const { request } = require('./request') as typeof import('./request');

beforeEach(() => {
  jest.spyOn(request, 'redirectToLogin').mockResolvedValue();
  sent.length = 0;
  alert.mockClear();
  Totp.register(steps);
  MyAlert.register({ show: alert, hide: () => {} });
  Toast.register({ show: () => 0, remove: () => {} });
});

const required: Answer = { code: 3500, msg: '需要验证码' };

const pay = (replays: Answer[], options?: RequestOptions) => {
  answers = [required, ...replays];
  const call = request.post('/user/qel/transfer/apply/v2', { amount: '1' }, options);
  const ended = call.then(
    ({ code }) => `answer ${code}`,
    (failure: Answer & Error) => failure.msg ?? failure.message,
  );
  return { ended };
};

/** Waits for pending responses. */
const settle = () => new Promise(resolve => setTimeout(resolve, 10));

const type = async (code: string) => {
  const refusal = await steps.confirm(code).then(
    () => undefined,
    (failure: Answer) => failure.msg,
  );
  return { refusal, open: steps.current().visible };
};

afterEach(() => {
  steps.cancelAll();
  steps.closed();
});

test('a wrong code is reported in the popup, and the next one completes the request', async () => {
  const onHold = jest.fn();
  const { ended } = pay([{ code: 3500, msg: '验证码错误' }, { code: 200 }], { onHold });
  await settle();
  expect(await type('111111')).toEqual({ refusal: '验证码错误', open: true });
  expect(onHold.mock.calls).toEqual([[true], [false], [true]]);
  expect(await type('222222')).toEqual({ refusal: undefined, open: false });
  expect(await ended).toBe('answer 200');
  expect(onHold).toHaveBeenLastCalledWith(false);

  const [first, ...replays] = sent;
  expect(first?.totpBatchCode).toMatch(/^\d+$/);
  expect(replays).toEqual([
    { ...first, totpCode: '111111' },
    { ...first, totpCode: '222222' },
  ]);
});

test('if the repetition fails, the popup shows the same message as the toast', async () => {
  await initI18n('zh');
  const { ended } = pay([{ status: 502 }, { code: 200 }]);
  await settle();
  expect(await type('111111')).toEqual({ refusal: '服务不可用，请稍后再试', open: true });
  await type('222222');
  expect(await ended).toBe('answer 200');
});

test('a request that may have succeeded is looked up instead of being repeated with another code', async () => {
  answers = [required, { status: 504 }, { code: 200 }];
  const { carryOut } = require('./carry-out') as typeof import('./carry-out');
  const { result } = require('./result') as typeof import('./result');
  const hasHappened = jest.fn(async () => true);
  const ended = carryOut(
    quiet => result(request.post('/user/asset/withdrawal/detail/save', { amount: 1 }, quiet)),
    hasHappened,
  );
  await settle();
  expect(await type('111111')).toEqual({ refusal: undefined, open: false });
  expect(await ended).toEqual([null, true]);
  expect(hasHappened).toHaveBeenCalledTimes(1);
  expect(sent).toHaveLength(2);
});

test.each([
  ['expired login', { status: 401, code: 401, msg: '登录过期' }, '登录过期', 0],
  ['identity must be verified again', { code: 5144, msg: '请重新认证' }, '请重新认证', 1],
])('%s: the popup closes and the request fails', async (_, answer, reason, alerts) => {
  const { ended } = pay([answer]);
  await settle();
  expect(await type('111111')).toEqual({ refusal: undefined, open: false });
  expect(await ended).toBe(reason);
  expect(alert).toHaveBeenCalledTimes(alerts);
});

test('closing the popup makes the request fail', async () => {
  const { ended } = pay([]);
  await settle();
  steps.cancel();
  expect(await ended).toBe('已取消验证');
});

test('no code is asked for or sent once the user has left', async () => {
  expect(await pay([], { isWanted: () => false }).ended).toBe('已取消验证');
  expect(steps.current().visible).toBe(false);

  let isOpen = true;
  const { ended } = pay([], { isWanted: () => isOpen });
  await settle();
  isOpen = false;
  await type('111111');
  expect(await ended).toBe('已取消验证');
  expect(sent).toHaveLength(2);
});

test('a wrong code from an input of the screen does not open the popup', async () => {
  answers = [{ code: 3500, msg: '验证码错误' }];
  const call = request.post('/system/user/totp/login/totp/enable', { totpCode: '111111' });
  await expect(call).rejects.toMatchObject({ msg: '验证码错误' });
  expect(steps.current().visible).toBe(false);
});

test('with an undefined batch code, only the repetition gets one', async () => {
  answers = [required, { code: 200 }];
  const call = request.post('/system/project/share/confirm/v2', {
    totpBatchCode: undefined,
    totpCode: undefined,
  });
  await settle();
  await type('111111');
  await call;
  expect(sent).toEqual([{}, { totpBatchCode: expect.any(String), totpCode: '111111' }]);
});
