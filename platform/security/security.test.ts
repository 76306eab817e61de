/** @jest-environment node */
import type { ApiResponse } from '@/core/request/result';
import { startPlatform, type Platform } from '../server';
import { totpCode } from './totp';

const OWNER = '13800138000';
const OTHER = '13900139000';
const FREE = '13612345678';

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform({ port: 0 });
});
afterEach(() => platform.close());

const act = (path: string, body: object, name = OWNER) =>
  platform.control.actAs(name, 'POST', path, body);

/** Requests a code for a phone number and returns it. */
const sentTo = async (phone: string) => {
  await platform.control.actAs(OWNER, 'GET', `/mobile/${phone}`);
  return platform.control.sentCode(phone);
};

test('a login alone cannot replace existing bindings', async () => {
  const phoneCode = await sentTo(FREE);
  const bindings = [
    ['/system/user/bindLoginPhone', { phone: FREE, phoneCode }],
    ['/system/user/wechat/app/bind', { code: 'somebody else' }],
  ] as const;
  for (const [path, body] of bindings) {
    expect(await act(path, body)).toMatchObject({ code: 3021 });
  }
  const netCard = await act('/third-part-other/net-card/bind', { idCardAuthData: 'new' }, OTHER);
  expect(netCard).toMatchObject({ code: 3016 });
  expect(platform.control.accounts()[0]).toMatchObject({ phone: OWNER, wechat: 'known' });
});

test('a number that was taken in the meantime is refused at the last step', async () => {
  const first = { phoneNum: FREE, smsCode: await sentTo(FREE) };
  expect(await act('/system/user/verifyPhoneSmsCode', first)).toMatchObject({ code: 200 });
  const taken = { phone: FREE, phoneCode: await sentTo(FREE) };
  await act('/system/user/bindLoginPhone', taken, 'lin@varnel.example');

  const email = 'chen@varnel.example';
  await platform.control.actAs(OWNER, 'GET', `/system/email/sendEmailCode?email=${email}`);
  const proof = { email, emailCode: platform.control.sentCode(email) };
  expect(await act('/system/user/verify-phone-secondstep-email', proof)).toMatchObject({
    code: 5160,
  });
});

test('the key of an active authenticator is not revealed, and an empty key accepts no code', async () => {
  const username = OWNER;
  const enable = () => act('/system/user/totp/totp/enable', { username });
  const confirm = (totpCode: string) =>
    act('/system/user/totp/totp/enable/confirm', { username, totpCode, status: 1 });
  // valid code for an empty key
  expect(await confirm(totpCode('', Date.now()))).toMatchObject({ code: 3500 });
  expect(await enable()).toMatchObject({ code: 200 });
  expect(await confirm(platform.control.totpCode())).toMatchObject({ code: 200 });
  expect(await enable()).toMatchObject({ code: 3021, data: null });
});

test('resetting the password needs a valid code and ends all other logins', async () => {
  const { control, address } = platform;
  const tokens = [control.logIn(OWNER), control.logIn(OWNER)].map(({ accessToken }) => accessToken);
  const [own = '', other = ''] = tokens;
  const request = async (token: string, path: string, body?: object) => {
    const headers = { Authorization: `Bearer ${token}`, 'Content-Type': 'application/json' };
    const method = body ? 'POST' : 'GET';
    const sent = { method, headers, body: body && JSON.stringify(body) };
    return (await (await fetch(`${address}/admin${path}`, sent)).json()) as ApiResponse;
  };
  const reset = (code: string) =>
    request(own, '/system/user/forget/password', { phone: OWNER, code, password: 'Orchid-2026' });

  const late = await sentTo(OWNER);
  control.setTime('2030-01-01 00:00:00');
  expect(await reset(late)).toMatchObject({ code: 3006 });
  expect(await reset(await sentTo(OWNER))).toMatchObject({ code: 200 });
  expect(await request(own, '/app/user/info')).toMatchObject({ code: 200 });
  expect(await request(other, '/app/user/info')).toMatchObject({ code: 401 });
});
