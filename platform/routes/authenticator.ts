/*
 * Serves the authenticator settings of an account: handing out the key as text and QR picture,
 * switching its uses, and reporting their state. The key has to exist before a switch, since each
 * switch checks a code against it.
 */
import type { TotpBinding, TotpInfo } from '@/core/api/totp';
import { renderSVG } from 'uqr';
import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { refuse } from '../http/refusal';
import { createKey, isOneTimeCode } from '../world/one-time-codes';

/** Switches a part on (1) or off (0) with a code of the app whose key the account holds. */
const toggle = (part: 'on' | 'login' | 'pay') => (call: Call) => {
  const { authenticator } = call.account;
  if (!isOneTimeCode(authenticator.key, call.world.clock.now(), call.text('totpCode'))) {
    refuse('wrongOneTimeCode');
  }
  // Only the number 1 switches the part on; other numbers switch it off.
  authenticator[part] = call.number('status') === 1;
  // Login and payment cannot stay on without the authenticator itself, so switching that off
  // clears both.
  if (!authenticator.on) Object.assign(authenticator, { login: false, pay: false });
};

export const authenticatorRoutes = ({ get, post }: Api) => {
  post<TotpBinding>('/system/user/totp/totp/enable', ({ account }) => {
    if (!account.authenticator.on) account.authenticator.key = createKey();
    const { key } = account.authenticator;
    // Encoding keeps characters such as the plus sign of a phone number from changing the address
    // inside the QR code.
    const name = encodeURIComponent(`Varnel:${account.phone || account.email}`);
    const picture = renderSVG(`otpauth://totp/${name}?secret=${key}&issuer=Varnel`);
    // The picture travels inside the answer as a data URL, so no second request is needed.
    const qrCodeUrl = `data:image/svg+xml;base64,${Buffer.from(picture).toString('base64')}`;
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

  /** Lets the browser log in whose code the app has scanned. This endpoint answers without an envelope. */
  get('/system/auth/validateUser', call => {
    if (!call.text('code') || !call.world.sessions.find(call.text('token'))) refuse('badRequest');
    return Response.json(true);
  });
};
