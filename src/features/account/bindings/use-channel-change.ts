import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useCountdown } from '@/core/hooks/use-countdown';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { verifyImageCaptcha } from '@/features/login/api';
import { useGraphCaptchaInfo } from '@/features/login/shared/use-graph-captcha-info';
import { useTranslation } from '@/localisation/i18n';
import type { TotpStepAnswer } from '../api';
import { callingCodeOf } from '../calling-code';
import { CHANNELS, CODE_LENGTH, RESEND_PAUSE_S, type Address, type Channel } from './channels';
import { useBindingOutcome } from './use-binding-outcome';

const EMPTY = {
  /** Sent to the new number or address. */
  newCode: '',
  totpCode: '',
  /** Sent to the other channel, which proves who asks. */
  proofCode: '',
};

const isTotpStep = (answer: TotpStepAnswer | true | undefined): answer is TotpStepAnswer =>
  typeof answer === 'object' && answer.needSecondStep && Boolean(answer.totpBatchCode);

/**
 * A change of the login phone or e-mail address: the new one with its code, then a proof by the way that
 * the user chooses. Only the last call changes the account.
 */
export function useChannelChange(channel: Channel, verifyTypes: readonly number[], proof: string) {
  const { other, isValid, texts, ...calls } = CHANNELS[channel];
  const { t } = useTranslation('user');
  const { isOnTop } = useStack();
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();
  const { countdown, setCountdown } = useCountdown();
  const captcha = useGraphCaptchaInfo();
  const [step, setStep] = useState(0);
  const [method, setMethod] = useState((verifyTypes.length === 1 && verifyTypes[0]) || 0);
  const [address, setAddress] = useState<Address>({ value: '', callingCode: '' });
  const proofAddress: Address = { value: proof, callingCode: String(callingCodeOf(proof)) };
  const [codes, setCodes] = useState(EMPTY);
  const set = (change: Partial<typeof EMPTY>) => setCodes(old => ({ ...old, ...change }));

  /** One step at a time, whatever is pressed. */
  const { busy, run } = useAction((work: () => Promise<unknown>) => {
    Keyboard.dismiss();
    return work();
  });
  const during = async <Outcome>(progress: string, call: () => Promise<Outcome>) => {
    showLoading(progress);
    return call().finally(hideLoading);
  };

  const finish = useBindingOutcome({
    channel,
    act: 'change',
    onRestart: () => {
      setStep(0);
      setCodes(EMPTY);
      setAddress(old => ({ ...old, value: '' }));
      captcha.setRefreshKey(key => key + 1);
    },
  });

  /** No code is sent before the picture has been read. */
  const passCaptcha = async () => {
    set({ newCode: '' });
    if (!address.value || !captcha.imgCaptcha.captcha) {
      ToastFail(t(`login:validation.${channel}AndCaptchaRequired`));
      return false;
    }
    if (!isValid(address)) {
      ToastFail(t(texts.wrongNew));
      return false;
    }
    const [error] = await during(t('common:loading.loading'), () =>
      verifyImageCaptcha(captcha.imgCaptcha),
    );
    if (error) captcha.setRefreshKey(key => key + 1);
    return !error;
  };

  const verifyNew = () =>
    run(async () => {
      const [error] = await during(t('common:loading.loading'), () =>
        calls.verifyNew(address, codes.newCode),
      );
      if (error) set({ newCode: '' });
      else setStep(1);
    });

  const proveByTotp = () =>
    run(async () => {
      const totpCode = codes.totpCode.trim();
      if (totpCode.length !== CODE_LENGTH) return ToastFail(t('login.common.totpError'));
      return during(t('login.common.checkVerifyCode'), async () => {
        const [error, asked] = await calls.finishByTotp({ totpBatchCode: '', totpCode: '' });
        if (error) return set({ totpCode: '' });
        if (!isTotpStep(asked)) return undefined;
        const { totpBatchCode } = asked;
        // only what follows changes the account
        if (!isOnTop()) return undefined;
        const isDone = await finish(address.value, quiet =>
          calls.finishByTotp({ totpBatchCode, totpCode }, quiet),
        );
        return isDone || set({ totpCode: '' });
      });
    });

  const sendProofCode = () =>
    run(async () => {
      if (!CHANNELS[other].isValid(proofAddress)) return ToastFail(t(texts.wrongProof));
      const [error] = await CHANNELS[other].sendCode(proofAddress);
      if (error) return undefined;
      ToastSuccess(t('login.common.sendSuccess'));
      setStep(2);
      return setCountdown(RESEND_PAUSE_S);
    });

  const proveByCode = () =>
    run(async () => {
      const isDone = await during(t('login.common.checkVerifyCode'), () =>
        finish(address.value, quiet => calls.finishByCode(proofAddress, codes.proofCode, quiet)),
      );
      if (!isDone) set({ proofCode: '' });
    });

  return {
    step,
    busy,
    countdown,
    captcha,
    method,
    setMethod,
    address,
    changeAddress: (change: Partial<Address>) => setAddress(old => ({ ...old, ...change })),
    proofAddress,
    codes,
    setCodes: set,
    passCaptcha,
    verifyNew,
    proveByTotp,
    sendProofCode,
    proveByCode,
    resend: () => {
      set({ proofCode: '' });
      setStep(1);
    },
  };
}
