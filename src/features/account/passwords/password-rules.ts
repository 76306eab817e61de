import { CODE_LENGTH } from '@/core/constants';
import { validateEmail, validatePhone } from '@/core/validators';
import type { Channel } from '../bindings/channels';

export type PasswordEntries = {
  phone: string;
  email: string;
  code: string;
  oldPassword: string;
  password: string;
  confirmPassword: string;
};

export type Mistake = 'phone' | 'email' | 'code' | 'old' | 'password' | 'repeated' | 'different';

export const isPayPassword = (password: string) => /^\d{6}$/.test(password);

export const isLoginPassword = (password: string) => password.length >= 6;

type Rules = {
  channel: Channel;
  callingCode: number;
  asksOldPassword: boolean;
  isValid: (password: string) => boolean;
};

/** Whether the submit button is enabled. */
export const isFilledIn = (
  entries: PasswordEntries,
  { channel, asksOldPassword }: Pick<Rules, 'channel' | 'asksOldPassword'>,
) =>
  Boolean(entries.password && entries.code && entries[channel]) &&
  (!asksOldPassword || entries.oldPassword !== '');

/** First validation error, in the order of the fields. */
export const findMistake = (entries: PasswordEntries, rules: Rules): Mistake | undefined => {
  const { phone, email, code, oldPassword, password, confirmPassword } = entries;
  const { channel, callingCode, asksOldPassword, isValid } = rules;
  const checks: readonly [Mistake, boolean][] = [
    ['phone', channel === 'email' || validatePhone(phone, callingCode)],
    ['email', channel === 'phone' || validateEmail(email)],
    ['code', code.length >= CODE_LENGTH],
    ['old', !asksOldPassword || oldPassword !== ''],
    ['password', isValid(password)],
    ['repeated', confirmPassword !== ''],
    ['different', password === confirmPassword],
  ];
  return checks.find(([, passes]) => !passes)?.[0];
};
