import { Keyboard } from 'react-native';
import { verifyImageCaptcha } from '../api';
import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { ACCOUNT_KINDS } from '../page/account-kinds';
import { checkAgreement } from '../page/login-agreement';
import type { LoginState } from '../page/use-login-data';
import { useSendLoginCaptcha } from './use-send-login-captcha';

/** Steps before a login code is sent: validation of the account, consent and captcha. */
export function useGetCode(login: LoginState) {
  const { t } = useTranslation('login');
  const { navigate } = useStack();
  const { ToastFail, showLoading, hideLoading } = useToast();
  const { sendLoginCaptcha } = useSendLoginCaptcha();
  const { loginType: type, account, captcha, captchaKey } = login;

  const handleValidateGetCode = () => {
    Keyboard.dismiss();
    if (login.isAccountValid) checkAgreement(login.refreshCaptcha);
    else ToastFail(t(ACCOUNT_KINDS[type].invalid));
  };

  const { run: handleVerifyImageCaptcha } = useAction(async () => {
    // the loading toast keeps the user from closing the captcha or leaving the page
    showLoading(t('verifyCode.sending'));
    const [error] = await verifyImageCaptcha({ captcha, captchaKey });
    hideLoading();
    if (error) {
      login.refreshCaptcha();
      return;
    }
    const areaCode = type === 'phone' ? login.areaCode : undefined;
    const isSent = await sendLoginCaptcha(type, account, areaCode);
    // a captcha can't be used twice, even if no code was sent
    login.resetCaptcha();
    if (isSent) navigate('EnterCodeLogin', { type, account });
  });

  return { handleValidateGetCode, handleVerifyImageCaptcha };
}
