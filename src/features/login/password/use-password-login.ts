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

/** The captcha was read wrongly, or is too old. */
const CAPTCHA_REFUSED: readonly number[] = [3014, 3015];

/** The login by password: the entries are checked, then the captcha opens, and its end logs in. */
export function usePasswordLogin(login: LoginState) {
  const { t } = useTranslation('login');
  const { ToastFail } = useToast();
  const { attemptLogin, onLoginSuccess } = useLoginSuccess();
  const { loginType, account, password, captcha, captchaKey } = login;

  const { busy: loading, run: confirmAccountLogin } = useAction(async () => {
    const form = { username: account, password, captcha, captchaKey };
    const [error, session] = await attemptLogin(() => loginV3(form, DEVICE_MODEL));
    if (error) {
      // without a code nothing was judged: no answer came, or the user gave up the TOTP code
      const isOver = error.code !== undefined && !CAPTCHA_REFUSED.includes(error.code);
      if (isOver) login.resetCaptcha();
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
