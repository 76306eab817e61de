import { request } from '@/core/request/request';
import { result } from '@/core/request/result';

export type TotpInfo = {
  totpEnabled?: boolean | number;
  loginTotpEnabled?: boolean | number;
  payTotpEnabled?: boolean | number;
};

export const getUserTotpInfo = () => result(request.get<TotpInfo>('/system/user/totp/totp/info'));
