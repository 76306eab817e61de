/*
 * Logs users in with a password and captcha, or with a code sent to their phone or e-mail address.
 * Each login checks its captcha or code, then TOTP, and marks the proof as used only after that.
 * If it were spent earlier, a request refused for a missing TOTP code could not be repeated with
 * the same captcha or code.
 */
import type { LoginResponse } from '@/features/login/api';
import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { checkCaptcha, checkTotp, checkSentCode } from './proofs';
import { refuse } from '../http/refusal';

/**
 * The code is sent to the address stored in the account, and logInByCode checks it against that
 * same stored address.
 */
const sendLoginCode = (call: Call, field: 'phone' | 'email') => {
  const account = call.world.accounts.by(field, call.text(field)) ?? refuse('notRegistered');
  call.world.sentCodes.send(account[field]);
};

const logInByCode = (call: Call, field: 'phone' | 'email', codeField: string) => {
  const account = call.world.accounts.by(field, call.text(field)) ?? refuse('notRegistered');
  const spendCode = checkSentCode(call, account[field], call.text(codeField));
  checkTotp(call, account, 'login');
  spendCode();
  return call.logIn(account);
};

export const loginRoutes = ({ open, bare }: Api) => {
  bare.get('/auth/code/image', ({ world, fields }) => {
    const picture = world.captchas.picture(String(fields.randomStr));
    return new Response(picture, { headers: { 'Content-Type': 'image/svg+xml' } });
  });

  open.post<boolean>('/system/auth/verify/image/captcha', call => {
    // The returned function is called at once, since no TOTP step follows that would need the
    // captcha again.
    checkCaptcha(call)();
    return true;
  });

  open.post<LoginResponse>('/system/auth/login/v3', call => {
    const spendCaptcha = checkCaptcha(call);
    const account = call.world.accounts.byName(call.text('username'));
    // accounts created with WeChat or the network identity may have no password
    if (!account?.password || account.password !== call.text('password')) {
      // A failed login uses up the captcha, so the next try needs a new one. Unknown names and
      // wrong passwords get the same refusal.
      spendCaptcha();
      return refuse('wrongLogin');
    }
    checkTotp(call, account, 'login');
    spendCaptcha();
    return call.logIn(account);
  });

  open.post('/system/auth/login/phone/captcha', call => sendLoginCode(call, 'phone'));
  open.post('/system/auth/login/email/captcha', call => sendLoginCode(call, 'email'));

  open.post<LoginResponse>('/system/auth/login/phone/v2', call =>
    logInByCode(call, 'phone', 'phoneCaptcha'),
  );
  open.post<LoginResponse>('/system/auth/login/email', call =>
    logInByCode(call, 'email', 'emailCaptcha'),
  );
};
