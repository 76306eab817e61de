import { path } from '@/core/request/path';
import { request } from '@/core/request/request';
import { result } from '@/core/request/result';

/** The answer says whether the code is on its way. */
const SENT = { expects: Boolean };

export const sendRegisterEmailCaptcha = (email: string) =>
  result(request.post<boolean>('/system/auth/register/email/captcha', { email }, SENT));

export const sendPhoneVerifyCode = (phone: string) =>
  result(request.get<boolean>(path`/mobile/${phone}`, undefined, SENT));

/** Names of regions by calling code. */
export const getAreaCodes = () => result(request.get<Record<string, string>>('/mobile/area-codes'));
