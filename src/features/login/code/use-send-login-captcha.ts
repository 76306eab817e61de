import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { request } from '@/core/request/request';
import type { RequestFailure } from '@/core/request/result';
import { getDefaultErrorMessage } from '@/core/request/status-texts';
import { useTranslation } from '@/localisation/i18n';
import { ACCOUNT_KINDS, type LoginType } from '../page/account-kinds';

/** No account has the phone or e-mail address. */
const NOT_REGISTERED = 3004;

/** The calls that send a code leave it to their screen to say why they failed. */
export const tellNotSent = ({ msg }: RequestFailure) =>
  request.showError(msg || getDefaultErrorMessage());

export function useSendLoginCaptcha() {
  const { t } = useTranslation('login');
  const { navigate } = useStack();
  const { showLoading, hideLoading } = useToast();

  /** True when the code is on its way. Whoever has no account is led to the registration. */
  const sendLoginCaptcha = async (type: LoginType, account: string, areaCode?: number) => {
    showLoading(t('verifyCode.sending'));
    const [error] = await ACCOUNT_KINDS[type].sendCode(account);
    hideLoading();
    if (error?.code === NOT_REGISTERED) navigate('Register', { type, account, areaCode });
    else if (error) tellNotSent(error);
    return !error;
  };
  return { sendLoginCaptcha };
}
