/*
 * Turns the consent flag into a press handler: with consent it requests a WeChat authorisation,
 * without it a toast asks for consent. The callback given to `useWechatAuth` exchanges the
 * received code for a session through `attemptLogin`, and only when there is a session does
 * `onLoginSuccess` run.
 */
import { wechatLogin } from '../api';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { DEVICE_MODEL } from '../page/device-model';
import { useLoginSuccess } from '../shared/use-login-success';
import { useWechatAuth } from '../shared/use-wechat-auth';

/** Legacy login by WeChat. Works only if WeChat is already bound to an account. */
export function useWechatLogin(agreeProtocol: boolean) {
  const { t } = useTranslation('login');
  const { ToastFail, showLoading, hideLoading } = useToast();
  const { attemptLogin, onLoginSuccess } = useLoginSuccess();

  const { sendAuthRequest } = useWechatAuth(async code => {
    showLoading('loading...');
    const [, session] = await attemptLogin(() => wechatLogin({ code }, DEVICE_MODEL));
    hideLoading();
    if (session) await onLoginSuccess(session);
  });
  return () =>
    agreeProtocol ? void sendAuthRequest() : ToastFail(t('validation.agreeProtocolRequired'));
}
