import { path } from '@/core/request/path';
import { request } from '@/core/request/request';
import { result } from '@/core/request/result';

/** The response data is `true` if the code was sent. */
const SENT = { expects: Boolean };

export const sendRegisterEmailCaptcha = (email: string) =>
  result(request.post<boolean>('/system/auth/register/email/captcha', { email }, SENT));

export const sendPhoneVerifyCode = (phone: string) =>
  result(request.get<boolean>(path`/mobile/${phone}`, undefined, SENT));

/** Region names by calling code. */
export const getAreaCodes = () => result(request.get<Record<string, string>>('/mobile/area-codes'));
