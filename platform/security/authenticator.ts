import type { TotpBinding } from '@/features/account/api';
import type { TotpInfo } from '@/core/api/user';
import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { refuse } from '../http/refusal';
import { createKey, spendTotpCode } from './totp';
import { qrCode } from '../files/qr-code';

/** Switches the authenticator or one of its uses on (1) or off (0), after checking a code. */
const toggle = (part: 'on' | 'login' | 'pay') => (call: Call) => {
  const { account, world } = call;
  const { authenticator } = account;
  if (part !== 'on' && !authenticator.on) refuse('wrongTotp');
  if (!spendTotpCode(account, world.clock.now(), call.text('totpCode'))) refuse('wrongTotp');
  authenticator[part] = call.number('status') === 1;
  if (!authenticator.on) Object.assign(authenticator, { login: false, pay: false });
};

export const authenticatorRoutes = ({ get, post }: Api) => {
  post<TotpBinding>('/system/user/totp/totp/enable', ({ account }) => {
    // never reveal the key of an active authenticator, which would give lasting access to its codes
    if (account.authenticator.on) refuse('boundAlready');
    const key = createKey();
    Object.assign(account.authenticator, { key, lastStep: 0 });
    const name = encodeURIComponent(`Varnel:${account.phone || account.email}`);
    const qrCodeUrl = qrCode(`otpauth://totp/${name}?secret=${key}&issuer=Varnel`);
    return { qrCodeUrl, secretKey: key };
  });
  post('/system/user/totp/totp/enable/confirm', toggle('on'));
  post('/system/user/totp/login/totp/enable', toggle('login'));
  post('/system/user/totp/pay/totp/enable', toggle('pay'));
  get<TotpInfo>('/system/user/totp/totp/info', ({ account: { authenticator } }) => ({
    totpEnabled: authenticator.on,
    loginTotpEnabled: authenticator.login,
    payTotpEnabled: authenticator.pay,
  }));

  /** Confirms a browser login by QR code. The response has no envelope. */
  get('/system/auth/validateUser', call => {
    if (!call.text('code') || !call.world.sessions.find(call.text('token'))) refuse('badRequest');
    return Response.json(true);
  });
};
