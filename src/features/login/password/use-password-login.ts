import { Keyboard } from 'react-native';
import { loginV3 } from '../api';
import { useAction } from '@/core/hooks/use-action';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { ACCOUNT_KINDS } from '../page/account-kinds';
import { DEVICE_MODEL } from '../page/device-model';
import { useLoginSuccess } from '../shared/use-login-success';
import { lastLogin } from '../page/last-login';
import { checkAgreement } from '../page/login-agreement';
import type { LoginState } from '../page/use-login-data';

/** Error codes for a wrong and an expired captcha answer. */
const CAPTCHA_ERRORS: readonly number[] = [3014, 3015];

/** Login by password: validates the entries, opens the captcha and logs in once it is solved. */
export function usePasswordLogin(login: LoginState) {
  const { t } = useTranslation('login');
  const { ToastFail } = useToast();
  const { attemptLogin, onLoginSuccess } = useLoginSuccess();
  const { loginType, account, password, captcha, captchaKey } = login;

  const { busy: loading, run: confirmAccountLogin } = useAction(async () => {
    const form = { username: account, password, captcha, captchaKey };
    const [error, session] = await attemptLogin(() => loginV3(form, DEVICE_MODEL));
    if (error) {
      // no code means no response from the server, or that the user cancelled the TOTP entry
      const isRefused = error.code !== undefined && !CAPTCHA_ERRORS.includes(error.code);
      if (isRefused) login.resetCaptcha();
      else login.refreshCaptcha();
      await lastLogin.forget();
      return;
    }
    if (!session) return;
    login.resetCaptcha();
    await lastLogin.keep(loginType, account);
    await onLoginSuccess(session);
  });

  const handleValidateLogin = () => {
    Keyboard.dismiss();
    if (!login.isAccountValid) ToastFail(t(ACCOUNT_KINDS[loginType].invalid));
    else if (!password) ToastFail(t('placeholder.password'));
    else checkAgreement(login.refreshCaptcha);
  };

  return { loading, handleValidateLogin, confirmAccountLogin };
}
