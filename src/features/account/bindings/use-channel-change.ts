import { useState } from 'react';
import { Keyboard } from 'react-native';
import { CODE_LENGTH, RESEND_PAUSE_S } from '@/core/constants';
import { useAction } from '@/core/hooks/use-action';
import { useCountdown } from '@/core/hooks/use-countdown';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { verifyImageCaptcha } from '@/features/login/api';
import { useGraphCaptchaInfo } from '@/features/login/shared/use-graph-captcha-info';
import { useTranslation } from '@/localisation/i18n';
import type { TotpStepAnswer } from './api';
import { callingCodeOf } from '../calling-code';
import { CHANNELS, type Address, type Channel } from './channels';
import { useBindingOutcome } from './use-binding-outcome';

const EMPTY = {
  /** Sent to the new number or address. */
  newCode: '',
  totpCode: '',
  /** Sent to the other channel, as proof of identity. */
  proofCode: '',
};

const isTotpStep = (data: TotpStepAnswer | true | undefined): data is TotpStepAnswer =>
  typeof data === 'object' && data.needSecondStep && Boolean(data.totpBatchCode);

/**
 * State of a change of the login phone or e-mail address: first the new one with its code, then a proof of
 * identity by the method that the user chooses. Only the final request changes the account.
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
  const changeCodes = (change: Partial<typeof EMPTY>) => setCodes(old => ({ ...old, ...change }));

  /** Runs one step at a time, whichever button is pressed. */
  const { busy, run } = useAction((work: () => Promise<unknown>) => {
    Keyboard.dismiss();
    return work();
  });
  const withLoading = async <Outcome>(progress: string, call: () => Promise<Outcome>) => {
    showLoading(progress);
    return call().finally(hideLoading);
  };

  const finish = useBindingOutcome({
    channel,
    action: 'change',
    onRestart: () => {
      setStep(0);
      setCodes(EMPTY);
      setAddress(old => ({ ...old, value: '' }));
      captcha.setRefreshKey(key => key + 1);
    },
  });

  /** Checks the captcha before a code is sent. Resolves to false if the code must not be sent. */
  const passCaptcha = async () => {
    changeCodes({ newCode: '' });
    if (!address.value || !captcha.imgCaptcha.captcha) {
      ToastFail(t(`login:validation.${channel}AndCaptchaRequired`));
      return false;
    }
    if (!isValid(address)) {
      ToastFail(t(texts.wrongNew));
      return false;
    }
    const [error] = await withLoading(t('common:loading.loading'), () =>
      verifyImageCaptcha(captcha.imgCaptcha),
    );
    if (error) captcha.setRefreshKey(key => key + 1);
    return !error;
  };

  const verifyNew = () =>
    run(async () => {
      const [error] = await withLoading(t('common:loading.loading'), () =>
        calls.verifyNew(address, codes.newCode),
      );
      if (error) changeCodes({ newCode: '' });
      else setStep(1);
    });

  const proveByTotp = () =>
    run(async () => {
      const totpCode = codes.totpCode.trim();
      if (totpCode.length !== CODE_LENGTH) return ToastFail(t('login.common.totpError'));
      return withLoading(t('login.common.checkVerifyCode'), async () => {
        const [error, totpStep] = await calls.finishByTotp({ totpBatchCode: '', totpCode: '' });
        if (error) return changeCodes({ totpCode: '' });
        if (!isTotpStep(totpStep)) return undefined;
        const { totpBatchCode } = totpStep;
        // the next request changes the account, so it is not sent if the user has left
        if (!isOnTop()) return undefined;
        const isDone = await finish(address.value, quiet =>
          calls.finishByTotp({ totpBatchCode, totpCode }, quiet),
        );
        return isDone || changeCodes({ totpCode: '' });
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
      const isDone = await withLoading(t('login.common.checkVerifyCode'), () =>
        finish(address.value, quiet => calls.finishByCode(proofAddress, codes.proofCode, quiet)),
      );
      if (!isDone) changeCodes({ proofCode: '' });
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
    setCodes: changeCodes,
    passCaptcha,
    verifyNew,
    proveByTotp,
    sendProofCode,
    proveByCode,
    resend: () => {
      changeCodes({ proofCode: '' });
      setStep(1);
    },
  };
}
