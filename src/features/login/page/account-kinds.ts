/*
 * Gathers what differs between the two login types in one table, so that callers look it up by
 * `LoginType` instead of branching. Both entries must keep the same keys for such lookups to
 * compile. Both `logIn` functions take the account first and the code second, and name them as
 * their request expects.
 */
import {
  loginByEmailCaptcha,
  loginByPhoneCaptchaV2,
  sendLoginEmailCaptcha,
  sendLoginPhoneCaptcha,
} from '../api';
import { validateEmail, validatePhone } from '@/core/validators';
import { DEVICE_MODEL } from './device-model';

export type LoginType = 'phone' | 'email';

/** Differences between the logins by phone and by e-mail. Texts are keys of the `login` namespace. */
export const ACCOUNT_KINDS = {
  phone: {
    tab: 'tabs.phone',
    isValid: validatePhone,
    invalid: 'validation.invalidPhone',
    missing: 'validation.phoneAndCaptchaRequired',
    getCode: 'verifyCode.getPhoneCode',
    sendCode: sendLoginPhoneCaptcha,
    logIn: (phone: string, phoneCaptcha: string) =>
      loginByPhoneCaptchaV2({ phone, phoneCaptcha }, DEVICE_MODEL),
  },
  email: {
    tab: 'tabs.email',
    isValid: validateEmail,
    invalid: 'validation.invalidEmail',
    missing: 'validation.emailAndCaptchaRequired',
    getCode: 'verifyCode.getEmailCode',
    sendCode: sendLoginEmailCaptcha,
    logIn: (email: string, emailCaptcha: string) =>
      loginByEmailCaptcha({ email, emailCaptcha }, DEVICE_MODEL),
  },
} as const;
