import { sendPhoneVerifyCode } from '@/core/api/codes';
import type { Quiet } from '@/core/request/carry-out';
import { validateEmail, validatePhone } from '@/core/validators';
import { sendEmailCode } from '@/features/login/api';
import {
  bindLoginEmail,
  bindLoginPhone,
  checkEmailVerifyCodeChange,
  checkEmailVerifyCodeNew,
  checkEmailVerifyCodeSecondStep,
  checkEmailVerifyCodeSecondStepTotp,
  checkPhoneVerifyCode,
  checkPhoneVerifyCodeSecondStepTotp,
} from './api';

export type Channel = 'phone' | 'email';

/** Phone number with its calling code, or e-mail address. */
export type Address = { value: string; callingCode: string };

const smsCode = ({ value, callingCode }: Address, code: string) => ({
  phoneCountryCode: callingCode,
  phoneNum: value,
  smsCode: code,
});

const isPhone = ({ value, callingCode }: Address) =>
  callingCode !== '' && validatePhone(value, callingCode);

const isEmail = ({ value }: Address) => validateEmail(value);

/** Differences between binding or changing the login phone and the login e-mail address. */
export const CHANNELS = {
  phone: {
    /** Channel that can receive the code for the second step of a change. */
    other: 'email',
    isValid: isPhone,
    sendCode: ({ value }: Address) => sendPhoneVerifyCode(value),
    bind: ({ value, callingCode }: Address, phoneCode: string, quiet: Quiet) =>
      bindLoginPhone({ phoneCountryCode: callingCode, phone: value, phoneCode }, quiet),
    bindProgress: undefined,
    /** Error codes after which the user must enter the new number again. */
    restarts: [5160, 5161],
    verifyNew: (address: Address, code: string) => checkPhoneVerifyCode(smsCode(address, code)),
    finishByTotp: checkPhoneVerifyCodeSecondStepTotp,
    finishByCode: ({ value }: Address, code: string, quiet: Quiet) =>
      checkEmailVerifyCodeNew(value, code, quiet),
    texts: {
      current: 'login.phone.currentPhone',
      next: 'login.phone.newPhone',
      wrongFormat: 'login.phone.errorPhoneFormat',
      wrongNew: 'login.phone.errorPhoneFormat',
      wrongProof: 'login.common.emailError',
      whyProof: 'login.common.verifyDescPhone',
      finish: 'login.phone.changePhone',
    },
  },
  email: {
    other: 'phone',
    isValid: isEmail,
    sendCode: ({ value }: Address) => sendEmailCode(value),
    bind: ({ value }: Address, emailCode: string, quiet: Quiet) =>
      bindLoginEmail({ email: value, emailCode }, quiet),
    bindProgress: 'login.common.binding',
    restarts: [5170, 5171],
    verifyNew: ({ value }: Address, code: string) => checkEmailVerifyCodeChange(value, code),
    finishByTotp: checkEmailVerifyCodeSecondStepTotp,
    finishByCode: (address: Address, code: string, quiet: Quiet) =>
      checkEmailVerifyCodeSecondStep(smsCode(address, code), quiet),
    texts: {
      current: 'login.email.currentEmail',
      next: 'login.email.newEmail',
      wrongFormat: 'login.email.errorEmailFormat',
      wrongNew: 'login.common.emailError',
      wrongProof: 'login.common.phoneError',
      whyProof: 'login.common.verifyDescEmail',
      finish: 'login.email.changeEmail',
    },
  },
} as const;
