/** @jest-environment node */
import type { ApiResponse } from '@/core/request/result';
import { startPlatform, type Platform } from './server';

const PASSWORD = 'Varnel123';
const VERIFIED = '13800138000';
const WITH_TOTP = '13700137000';

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform({ port: 0 });
});
afterEach(() => platform.close());

const request = (path: string, body?: object, headers: Record<string, string> = {}) =>
  fetch(platform.address + path, {
    method: body ? 'POST' : 'GET',
    headers: { 'Content-Type': 'application/json', ...headers },
    body: body && JSON.stringify(body),
  });

const call = async (path: string, body?: object) =>
  (await (await request(`/admin${path}`, body)).json()) as ApiResponse;

const readCaptcha = async (captchaKey: string) => {
  await request(`/auth/code/image?randomStr=${captchaKey}`);
  return { captchaKey, captcha: platform.control.captchaAnswer(captchaKey) };
};

test('a captcha can be used once, and only with its own key', async () => {
  const login = { username: VERIFIED, password: PASSWORD };
  const right = await readCaptcha('a');
  expect(
    await call('/system/auth/login/v3', { ...login, ...right, password: 'guess' }),
  ).toMatchObject({ code: 3001 });
  expect(await call('/system/auth/login/v3', { ...login, ...right })).toMatchObject({ code: 3015 });

  const other = await readCaptcha('b');
  expect(await call('/system/auth/login/v3', { ...login, ...other, captcha: '99' })).toMatchObject({
    code: 3014,
  });
  expect(
    await call('/system/auth/login/v3', { ...login, ...(await readCaptcha('c')) }),
  ).toMatchObject({
    code: 200,
    data: { userInfo: { phone: VERIFIED } },
  });
});

test('a sent code can be used once, and only with its own phone number', async () => {
  const logIn = (phone: string, phoneCaptcha: string) =>
    call('/system/auth/login/phone/v2', { phone, phoneCaptcha });

  expect(await call('/system/auth/login/phone/captcha', { phone: '13600136000' })).toMatchObject({
    code: 3004,
  });
  await call('/system/auth/login/phone/captcha', { phone: VERIFIED });
  const code = platform.control.sentCode(VERIFIED);
  expect(await logIn('13900139000', code)).toMatchObject({ code: 3006 });
  expect(await logIn(VERIFIED, code)).toMatchObject({ code: 200 });
  expect(await logIn(VERIFIED, code)).toMatchObject({ code: 3006 });
});

test('a login with a TOTP code must have the same batch code as its first attempt', async () => {
  const login = {
    username: WITH_TOTP,
    password: PASSWORD,
    ...(await readCaptcha('a')),
    totpBatchCode: '1',
  };
  const totpCode = platform.control.totpCode(WITH_TOTP);
  const logIn = (added: object) => call('/system/auth/login/v3', { ...login, ...added });

  expect(await logIn({ totpCode })).toMatchObject({ code: 3500 });
  expect(await logIn({})).toMatchObject({ code: 3500 });
  expect(await logIn({ totpCode, totpBatchCode: '2' })).toMatchObject({ code: 3500 });
  expect(await logIn({ totpCode })).toMatchObject({ code: 200 });
});

test.each([
  ['unknown', () => 'made-up'],
  ['ended', (token: string) => (platform.control.endLogin(VERIFIED), token)],
  [
    'deleted',
    async (token: string) => {
      const { id } = platform.control.logIn(VERIFIED).userInfo;
      await platform.control.actAs(VERIFIED, 'POST', '/app/user/usable', { id, status: 2 });
      return token;
    },
  ],
])('an %s login gets HTTP 401, in the language of the app', async (_, invalidate) => {
  const { accessToken } = platform.control.logIn(VERIFIED);
  const headers = { Authorization: `Bearer ${accessToken}`, 'X-Lang': 'en-US' };
  expect((await request('/apiv2/admin/app/user/info', undefined, headers)).status).toBe(200);

  const Authorization = `Bearer ${await invalidate(accessToken)}`;
  const response = await request('/admin/app/user/info', undefined, { ...headers, Authorization });
  expect(response.status).toBe(401);
  expect(await response.json()).toMatchObject({
    code: 401,
    msg: expect.stringContaining('log in'),
  });
});

test('logins can be restored in a restarted platform', async () => {
  const { accessToken } = platform.control.logIn(VERIFIED);
  const logins = platform.control.logins();
  await platform.close();
  platform = await startPlatform({ port: 0 });
  platform.control.restoreLogins(logins);
  const headers = { Authorization: `Bearer ${accessToken}` };
  expect((await request('/admin/app/user/info', undefined, headers)).status).toBe(200);
});

test('an uploaded file can be downloaded by its address and from the file service', async () => {
  const { accessToken } = platform.control.logIn();
  const Authorization = `Bearer ${accessToken}`;
  const bytes = Uint8Array.from({ length: 256 }, (_, byte) => byte);
  const body = new FormData();
  body.append('file', new File([bytes], '照片.PNG', { type: 'image/png' }));
  const upload = { method: 'POST', headers: { Authorization }, body };
  const stored = await fetch(`${platform.address}/admin/system/file/upload`, upload);
  const { msg: filePath } = (await stored.json()) as ApiResponse;

  const downloads = [
    fetch(filePath),
    request('/admin/system/file/stream', { filePath }, { Authorization }),
  ];
  for (const response of await Promise.all(downloads)) {
    expect(response.headers.get('Content-Type')).toBe('image/png');
    expect(new Uint8Array(await response.arrayBuffer())).toEqual(bytes);
  }
});

test('responses can be replaced, lost and delayed, in the planned order', async () => {
  const { control } = platform;
  control.answerNext('/mobile/*', { status: 503 });
  control.answerNext('/mobile/*', { drop: 'answer' });
  control.answerNext('/mobile/*', { hold: true });

  expect((await request(`/admin/mobile/${VERIFIED}`)).status).toBe(503);
  expect(control.sentCodes()).toHaveLength(0);
  await expect(request(`/admin/mobile/${VERIFIED}`)).rejects.toThrow();
  expect(control.sentCodes()).toHaveLength(1);

  let isAnswered = false;
  const held = call(`/mobile/${VERIFIED}`).finally(() => (isAnswered = true));
  await call('/mobile/area-codes');
  expect(isAnswered).toBe(false);
  control.release('/mobile/*');
  expect(await held).toMatchObject({ code: 200 });
  await control.actAs(VERIFIED, 'GET', `/mobile/${VERIFIED}`);
  expect(control.requests('/mobile/*').map(({ status }) => status)).toEqual([
    503,
    undefined,
    200,
    200,
  ]);
});

test('failed identity checks are counted, and the review finishes after a while', async () => {
  const { control } = platform;
  const { id } = control.logIn(VERIFIED).userInfo;
  const act = async (method: 'GET' | 'POST', path: string, body?: object) =>
    (await control.actAs(VERIFIED, method, path, body)) as ApiResponse<Record<string, string>>;
  const left = () => act('GET', `/system/user/certificate/check/remainingCount/${id}`);
  const status = async () => (await act('GET', '/app/user/info')).data.userInfo;

  const person = { name: '陈晓岚', idCardNumber: '310101199003070027', phone: VERIFIED };
  const check = (bankAccountNumber: string) =>
    act('POST', '/system/user/certificate/check', { ...person, bankAccountNumber });
  expect(await check('6222021001116245702')).toMatchObject({ code: 200 });
  expect(await check('6222021001116245703')).toMatchObject({ code: 5181 });
  expect(await left()).toMatchObject({ data: 4 });

  await act('POST', '/app/user/certificate/save', { ...person, organizationId: '2' });
  expect(await status()).toMatchObject({ isCertified: 2, organizationId: '2' });
  control.setTime('2030-01-01 00:00:00');
  expect(await status()).toMatchObject({ isCertified: 1 });
});
