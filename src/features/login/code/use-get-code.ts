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

/** The way to a login code: a valid account, consent, the captcha, and then the code is sent. */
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
    // until the answer is there, nobody closes the captcha or goes to another page
    showLoading(t('verifyCode.sending'));
    const [error] = await verifyImageCaptcha({ captcha, captchaKey });
    hideLoading();
    if (error) {
      login.refreshCaptcha();
      return;
    }
    const areaCode = type === 'phone' ? login.areaCode : undefined;
    const isSent = await sendLoginCaptcha(type, account, areaCode);
    // sent or not, the captcha has done its part
    login.resetCaptcha();
    if (isSent) navigate('EnterCodeLogin', { type, account });
  });

  return { handleValidateGetCode, handleVerifyImageCaptcha };
}
