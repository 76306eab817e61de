import { useState } from 'react';
import { Keyboard } from 'react-native';
import { verifyImageCaptcha } from '../api';
import { useAction } from '@/core/hooks/use-action';
import { useCountdown } from '@/core/hooks/use-countdown';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { ACCOUNT_KINDS, type LoginType } from '../page/account-kinds';
import { RESEND_PAUSE_S } from '../page/ResendRow';
import { useGraphCaptchaInfo } from '../shared/use-graph-captcha-info';
import { useLoginSuccess } from '../shared/use-login-success';
import { tellNotSent } from '../code/use-send-login-captcha';

/** The older login by code: the code is asked for with a captcha in step 0, and typed in step 1. */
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
  /** Where the code was sent: the field can be changed meanwhile. */
  const [target, setTarget] = useState('');
  const [code, setCode] = useState('');
  const kind = ACCOUNT_KINDS[type];

  const renewCaptcha = () => setRefreshKey(old => old + 1);

  const isFilled = account !== '' && imgCaptcha.captcha !== '';
  const problem = () => {
    if (!isFilled) return kind.missing;
    if (!agreeProtocol) return 'validation.agreeProtocolRequired';
    return kind.isValid(account, areaCode) ? undefined : kind.invalid;
  };

  const { busy: loading, run: getCode } = useAction(async () => {
    Keyboard.dismiss();
    const found = problem();
    if (found) return ToastFail(t(found));
    const [refused] = await verifyImageCaptcha(imgCaptcha);
    if (refused) return renewCaptcha();
    const [error] = await kind.sendCode(account);
    if (error) {
      tellNotSent(error);
      return renewCaptcha();
    }
    ToastSuccess(t('verifyCode.sendSuccess'));
    setTarget(account);
    setStep(1);
    setCountdown(RESEND_PAUSE_S);
  });

  /** Another code needs another captcha. */
  const startAnew = () => {
    Keyboard.dismiss();
    setCode('');
    setStep(0);
    renewCaptcha();
  };

  const logIn = async (complete: string) => {
    Keyboard.dismiss();
    const [, session] = await attemptLogin(() => kind.logIn(target, complete));
    if (session) await onLoginSuccess(session);
    else renewCaptcha();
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
    startAnew,
    logIn,
  };
}
