import type { ApiResult } from '@/core/request/result';
import { findChannels } from './find-channels';

let mockPhone: ApiResult<string>;
let mockEmail: ApiResult<string>;
const mockSession = { token: 'token', phone: '', email: '', user: { phone: '', email: '' } };
jest.mock('@/core/api/user', () => ({
  getUserPhoneNumber: async () => mockPhone,
  getUserEmail: async () => mockEmail,
}));
jest.mock('@/core/stores/session', () => ({
  useUserInfo: { getState: () => mockSession, setState: () => {} },
}));

const FAILED = [{ msg: 'no network' }, undefined] as ApiResult<string>;
const none = [null, ''] as ApiResult<string>;
const is = (address: string) => [null, address] as ApiResult<string>;

test.each([
  ['both are loaded', is('138'), is('a@b.c'), '', { phone: '138', email: 'a@b.c' }],
  ['the account has neither', none, none, '', { phone: '', email: '' }],
  ['one fails, the other exists', FAILED, is('a@b.c'), '', { phone: '', email: 'a@b.c' }],
  ['one fails, although an older one is stored', FAILED, none, '138', undefined],
  ['one fails, the other is empty', FAILED, none, '', undefined],
  ['both fail', FAILED, FAILED, '', undefined],
])('phone and e-mail address of the account: %s', async (_, phone, email, stored, channels) => {
  mockPhone = phone;
  mockEmail = email;
  mockSession.user.phone = stored;
  const [failure, found] = await findChannels();
  expect(found).toEqual(channels);
  expect(Boolean(failure)).toBe(!channels);
});
