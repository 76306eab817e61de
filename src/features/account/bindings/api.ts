import type { Quiet } from '@/core/request/carry-out';
import { request } from '@/core/request/request';
import { result } from '@/core/request/result';
import { DONE, type EmailCode } from '../api';

/** The first request sends both fields empty. Its response tells whether a code is needed, and the batch. */
type TotpStep = { totpBatchCode: string; totpCode: string };
export type TotpStepAnswer = { needSecondStep: boolean; totpBatchCode: string };

/** `phoneCountryCode`: calling code as text. */
type SmsCode = { phoneCountryCode: string; phoneNum: string; smsCode: string };

/** The profile is only present if `bound` is true. */
export type WechatStatus = {
  bound: boolean;
  nickname?: string;
  avatarUrl?: string;
  /** WeChat is the account's only login, so it can't be unbound. */
  phoneAndEmailEmpty?: boolean;
};

export const bindLoginPhone = (
  form: { phoneCountryCode: string; phone: string; phoneCode: string },
  quiet?: Quiet,
) => result(request.post<boolean>('/system/user/bindLoginPhone', form, quiet));

/** First step of changing the login phone: checks the code sent to the new number. */
export const checkPhoneVerifyCode = (form: SmsCode) =>
  result(request.post<boolean>('/system/user/verifyPhoneSmsCode', form, DONE));

/** Second step of that change, by e-mail. */
export const checkEmailVerifyCodeNew = (email: string, emailCode: string, quiet?: Quiet) =>
  result(
    request.post<boolean>(
      '/system/user/verify-phone-secondstep-email',
      { email, emailCode },
      { ...DONE, ...quiet },
    ),
  );

/** Second step of that change, by TOTP code. Returns true for the final request. */
export const checkPhoneVerifyCodeSecondStepTotp = (form: TotpStep, quiet?: Quiet) =>
  result(
    request.post<TotpStepAnswer | true>('/system/user/verify-phone-secondstep-totp', form, {
      ...DONE,
      ...quiet,
    }),
  );

export const bindLoginEmail = (form: EmailCode, quiet?: Quiet) =>
  result(request.post<boolean>('/system/user/bindLoginEmail', form, quiet));

/** First step of changing the login e-mail: checks the code sent to the new address. */
export const checkEmailVerifyCodeChange = (email: string, emailCode: string) =>
  result(request.post<boolean>('/system/user/verifyChangeLoginEmail', { email, emailCode }, DONE));

/** Second step of that change, by SMS. */
export const checkEmailVerifyCodeSecondStep = (form: SmsCode, quiet?: Quiet) =>
  result(
    request.post<boolean>('/system/user/verify-email-secondstep-phone', form, {
      ...DONE,
      ...quiet,
    }),
  );

/** Second step of that change, by TOTP code. Returns true for the final request. */
export const checkEmailVerifyCodeSecondStepTotp = (form: TotpStep, quiet?: Quiet) =>
  result(
    request.post<TotpStepAnswer | true>('/system/user/verify-email-secondstep-totp', form, {
      ...DONE,
      ...quiet,
    }),
  );

export const userWechatStatus = (quiet?: Quiet) =>
  result(
    request.get<WechatStatus>('/system/user/wechat/app/status', undefined, {
      expects: Boolean,
      ...quiet,
    }),
  );

/** `syncProfile`: also copies name and picture from WeChat to the account. */
export const bindWechat = (code: string, syncProfile: boolean, quiet?: Quiet) =>
  result(
    request.post<boolean>(
      '/system/user/wechat/app/bind',
      { code, syncProfile },
      { ...DONE, ...quiet },
    ),
  );

export const unbindWechat = (
  proof: { phone: string; phoneCode: string } | EmailCode,
  quiet?: Quiet,
) => result(request.post<boolean>('/system/user/wechat/app/unbind', proof, { ...DONE, ...quiet }));
