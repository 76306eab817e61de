import { useState } from 'react';
import { Keyboard } from 'react-native';
import { verifyImageCaptcha } from '../api';
import { RESEND_PAUSE_S } from '@/core/constants';
import { useAction } from '@/core/hooks/use-action';
import { useCountdown } from '@/core/hooks/use-countdown';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { ACCOUNT_KINDS, type LoginType } from '../page/account-kinds';
import { useGraphCaptchaInfo } from '../shared/use-graph-captcha-info';
import { useLoginSuccess } from '../shared/use-login-success';
import { showSendError } from '../code/use-send-login-captcha';

/** State of the legacy login by code. Step 0 requests the code with a captcha, step 1 takes its entry. */
export function useOlderCodeLogin(type: LoginType) {
  const { t } = useTranslation('login');
  const { ToastFail, ToastSuccess } = useToast();
  const { attemptLogin, onLoginSuccess } = useLoginSuccess();
  const { countdown, setCountdown } = useCountdown();
  const { refreshKey, setRefreshKey, imgCaptcha, setImgCaptcha } = useGraphCaptchaInfo();
  const [step, setStep] = useState(0);
  const [areaCode, setAreaCode] = useState<number>();
  const [account, setAccount] = useState('');
  const [agreeProtocol, setAgreeProtocol] = useState(false);
  /** Account that the code was sent to. `account` may have been edited since. */
  const [target, setTarget] = useState('');
  const [code, setCode] = useState('');
  const kind = ACCOUNT_KINDS[type];

  const refreshCaptcha = () => setRefreshKey(old => old + 1);

  const isFilled = account !== '' && imgCaptcha.captcha !== '';
  const problem = () => {
    if (!isFilled) return kind.missing;
    if (!agreeProtocol) return 'validation.agreeProtocolRequired';
    return kind.isValid(account, areaCode) ? undefined : kind.invalid;
  };

  const { busy: loading, run: getCode } = useAction(async () => {
    Keyboard.dismiss();
    const invalid = problem();
    if (invalid) return ToastFail(t(invalid));
    const [captchaError] = await verifyImageCaptcha(imgCaptcha);
    if (captchaError) return refreshCaptcha();
    const [error] = await kind.sendCode(account);
    if (error) {
      showSendError(error);
      return refreshCaptcha();
    }
    ToastSuccess(t('verifyCode.sendSuccess'));
    setTarget(account);
    setStep(1);
    setCountdown(RESEND_PAUSE_S);
  });

  /** Returns to step 0, as a new code needs a new captcha. */
  const restart = () => {
    Keyboard.dismiss();
    setCode('');
    setStep(0);
    refreshCaptcha();
  };

  const logIn = async (complete: string) => {
    Keyboard.dismiss();
    const [, session] = await attemptLogin(() => kind.logIn(target, complete));
    if (session) await onLoginSuccess(session);
    else refreshCaptcha();
  };

  return {
    step,
    account,
    setAccount,
    setAreaCode,
    refreshKey,
    setCaptcha: (part: Partial<typeof imgCaptcha>) => setImgCaptcha(old => ({ ...old, ...part })),
    agreeProtocol,
    setAgreeProtocol,
    isReady: isFilled && agreeProtocol,
    loading,
    getCode,

    target,
    code,
    setCode,
    countdown,
    restart,
    logIn,
  };
}
