import { findMistake, isLoginPassword, isPayPassword, type Mistake } from './password-rules';

const GOOD = {
  phone: '13800138000',
  email: 'chen@varnel.example',
  code: '123456',
  oldPassword: '654321',
  password: '135790',
  confirmPassword: '135790',
};

const twice = (password: string) => ({ password, confirmPassword: password });

test.each<[Mistake | undefined, Partial<typeof GOOD>, channel?: 'email']>([
  [undefined, {}],
  [undefined, { email: '' }],
  [undefined, { phone: '' }, 'email'],
  ['phone', { phone: '1380013800', code: '' }],
  ['email', { email: 'chen@varnel' }, 'email'],
  ['code', { code: '12345' }],
  ['old', { oldPassword: '' }],
  ['password', twice('1357901')],
  ['password', twice('13579a')],
  ['repeated', { confirmPassword: '' }],
  ['different', { confirmPassword: '135791' }],
])('first validation error: %s with %j', (mistake, change, channel = 'phone' as never) => {
  const rules = { channel, callingCode: 86, asksOldPassword: true, isValid: isPayPassword };
  expect(findMistake({ ...GOOD, ...change }, rules)).toBe(mistake);
});

test('a reset login password needs 6 characters of any kind, and no old password', () => {
  const rules = {
    channel: 'phone',
    callingCode: 86,
    asksOldPassword: false,
    isValid: isLoginPassword,
  } as const;
  const entries = { ...GOOD, oldPassword: '' };
  expect(findMistake({ ...entries, ...twice('a-B.c!') }, rules)).toBeUndefined();
  expect(findMistake({ ...entries, ...twice('a-B.c') }, rules)).toBe('password');
});
