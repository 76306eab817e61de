import { path } from '@/core/request/path';
import { request } from '@/core/request/request';
import { result, type ApiResponse } from '@/core/request/result';

export type TotpInfo = {
  totpEnabled?: boolean | number;
  loginTotpEnabled?: boolean | number;
  payTotpEnabled?: boolean | number;
};

/** What an authenticator app needs: the address of a QR picture, and the key to type instead. */
export type TotpBinding = { qrCodeUrl: string; secretKey: string };

/** `status`: 1 on, 0 off. */
export type TotpSwitch = { username: string; totpCode: string; status: 0 | 1 };

/** The binding counts once `userTotpEnableConfirm` has brought its first code. */
export const enableUserTotp = (username: string) =>
  result(request.post<TotpBinding>('/system/user/totp/totp/enable', { username }));

export const userTotpEnableConfirm = (change: TotpSwitch) =>
  result(request.post('/system/user/totp/totp/enable/confirm', change));

export const getUserTotpInfo = () => result(request.get<TotpInfo>('/system/user/totp/totp/info'));

export const updateLoginTotpEnabled = (change: TotpSwitch) =>
  result(request.post('/system/user/totp/login/totp/enable', change));

export const updatePayTotpEnabled = (change: TotpSwitch) =>
  result(request.post('/system/user/totp/pay/totp/enable', change));

/** Lets the browser log in whose code was scanned. The server wants the access token in the address. */
export const scanCodeConfirmLogin = (code: string, token: string) =>
  result(
    request.get<unknown, ApiResponse | true>(
      path`/system/auth/validateUser?code=${code}&token=${token}`,
      undefined,
      { ignoreError: true },
    ),
  );

// ─── Endpoints that no screen calls at present

export const totpLogin = (form: object) => result(request.post('/system/auth/totp/login', form));

export const enableTotp = (username: string) =>
  result(request.post('/system/auth/totp/enable', { username }));

export const disableTotp = (form: object) =>
  result(request.post('/system/auth/totp/disable', form));
