import { Keyboard } from 'react-native';
import { sendPhoneVerifyCode } from '@/core/api/codes';
import { RESEND_PAUSE_S } from '@/core/constants';
import { useAction } from '@/core/hooks/use-action';
import { useCountdown } from '@/core/hooks/use-countdown';
import { useToast } from '@/core/overlays/use-toast';
import { request } from '@/core/request/request';
import { validateEmail, validatePhone } from '@/core/validators';
import { sendLoginEmailCaptcha } from '@/features/login/api';
import { useTranslation } from '@/localisation/i18n';

type Validator = (address: string, callingCode?: number) => boolean;

const CHANNELS = {
  phone: {
    isValid: validatePhone as Validator,
    send: sendPhoneVerifyCode,
    error: 'phoneError',
    success: 'phoneSuccess',
  },
  email: {
    isValid: validateEmail as Validator,
    send: sendLoginEmailCaptcha,
    error: 'emailError',
    success: 'emailSuccess',
  },
} as const;

/** Sends a code to the account's phone or e-mail address, at most once a minute. */
export function useSendCode(channel: keyof typeof CHANNELS, address: string, callingCode?: number) {
  const { t } = useTranslation('user');
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();
  const { countdown, setCountdown } = useCountdown();

  const { run: send } = useAction(async () => {
    if (countdown > 0) return;
    Keyboard.dismiss();
    const { isValid, send: sendTo, error, success } = CHANNELS[channel];
    if (!isValid(address, callingCode)) {
      return ToastFail(t(`userPassword.getVerifyCode.${error}`));
    }
    showLoading(t('userPassword.getVerifyCode.sending'));
    const [failure] = await sendTo(address);
    hideLoading();
    // the request for an e-mail code doesn't show its errors itself
    if (failure) return request.showFailure(failure);
    ToastSuccess(t(`userPassword.getVerifyCode.${success}`));
    setCountdown(RESEND_PAUSE_S);
  });
  return { countdown, send };
}
