import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { request } from '@/core/request/request';
import type { RequestFailure } from '@/core/request/result';
import { getDefaultErrorMessage } from '@/core/request/status-texts';
import { useTranslation } from '@/localisation/i18n';
import { ACCOUNT_KINDS, type LoginType } from '../page/account-kinds';

/** Error code if no account has the phone or e-mail address. */
const NOT_REGISTERED = 3004;

/** Shows why sending a code failed, as these requests don't show their own errors. */
export const showSendError = ({ msg }: RequestFailure) =>
  request.showError(msg || getDefaultErrorMessage());

export function useSendLoginCaptcha() {
  const { t } = useTranslation('login');
  const { navigate } = useStack();
  const { showLoading, hideLoading } = useToast();

  /** Resolves to true if the code was sent. Opens the registration if there is no such account. */
  const sendLoginCaptcha = async (type: LoginType, account: string, areaCode?: number) => {
    showLoading(t('verifyCode.sending'));
    const [error] = await ACCOUNT_KINDS[type].sendCode(account);
    hideLoading();
    if (error?.code === NOT_REGISTERED) navigate('Register', { type, account, areaCode });
    else if (error) showSendError(error);
    return !error;
  };
  return { sendLoginCaptcha };
}
