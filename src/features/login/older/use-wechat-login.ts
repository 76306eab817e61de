import { wechatLogin } from '@/core/api/account';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { DEVICE_MODEL } from '../device-model';
import { useLoginSuccess } from '../shared/use-login-success';
import { useWechatAuth } from '../shared/use-wechat-auth';

/** The older login by WeChat, for people whose account it is bound to already. */
export function useWechatLogin(agreeProtocol: boolean) {
  const { t } = useTranslation('login');
  const { ToastFail, showLoading, hideLoading } = useToast();
  const { onLoginSuccess } = useLoginSuccess();

  const { sendAuthRequest } = useWechatAuth(async code => {
    showLoading('loading...');
    const [, answer] = await wechatLogin({ code }, DEVICE_MODEL);
    hideLoading();
    if (answer?.data) await onLoginSuccess(answer.data);
  });
  return () =>
    agreeProtocol ? void sendAuthRequest() : ToastFail(t('validation.agreeProtocolRequired'));
}
