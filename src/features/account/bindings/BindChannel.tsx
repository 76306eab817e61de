import { useState } from 'react';
import { Keyboard } from 'react-native';
import { CODE_LENGTH, RESEND_PAUSE_S } from '@/core/constants';
import { useAction } from '@/core/hooks/use-action';
import { useCountdown } from '@/core/hooks/use-countdown';
import type { SimpleRouteName } from '@/core/navigation/routes';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { PageSlider } from '@/ui/page/PageSlider';
import { AddressInput } from './AddressInput';
import { BindingStep } from './BindingStep';
import { CHANNELS, type Address, type Channel } from './channels';
import { useBindingOutcome } from './use-binding-outcome';
import { VerifyCode } from './VerifyCode';

type Props = { channel: Channel; redirectTo?: SimpleRouteName };

/** Binds a first login phone or e-mail address, with a code sent to it. */
export function BindChannel({ channel, redirectTo }: Props) {
  const { t } = useTranslation('user');
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();
  const { countdown, setCountdown } = useCountdown();
  const [step, setStep] = useState(0);
  const [address, setAddress] = useState<Address>({ value: '', callingCode: '' });
  const [code, setCode] = useState('');
  const { isValid, sendCode, bind, bindProgress, texts } = CHANNELS[channel];

  const getVerifyCode = useAction(async () => {
    Keyboard.dismiss();
    if (!isValid(address)) return ToastFail(t(texts.wrongFormat));
    const [error] = await sendCode(address);
    if (error) return;
    ToastSuccess(t('login.common.sendSuccess'));
    setCode('');
    setStep(1);
    setCountdown(RESEND_PAUSE_S);
  });

  const finish = useBindingOutcome({
    channel,
    action: 'bind',
    redirectTo,
    onRestart: () => {
      setCode('');
      setStep(0);
    },
  });
  // runs on entry of the last digit, and on a press of the button
  const confirm = useAction(async (digits: string) => {
    Keyboard.dismiss();
    if (bindProgress) showLoading(t(bindProgress));
    await finish(address.value, quiet => bind(address, digits, quiet)).finally(hideLoading);
  });

  return (
    <PageSlider currentIndex={step}>
      <BindingStep title={t(`login.${channel}.bindTitle`)} desc={t(`login.${channel}.bindDesc`)}>
        <AddressInput
          type={channel}
          address={address}
          onChange={change => setAddress(old => ({ ...old, ...change }))}
        />
        <Button
          fill
          rounded
          size="large"
          disabled={!address.value}
          loading={getVerifyCode.busy}
          onPress={getVerifyCode.run}
        >
          {t('login.common.getVerifyCode')}
        </Button>
      </BindingStep>
      <BindingStep
        title={t(`login.${channel}.verifyTitle`)}
        desc={t(`login.${channel}.verifyDesc`)}
      >
        <VerifyCode
          type={channel}
          active={step === 1}
          code={code}
          setCode={setCode}
          onComplete={confirm.run}
          countdown={countdown}
          onResend={() => setStep(0)}
        />
        <Button
          fill
          rounded
          size="large"
          disabled={code.length < CODE_LENGTH}
          loading={confirm.busy}
          onPress={() => confirm.run(code)}
        >
          {t('login.common.confirm')}
        </Button>
      </BindingStep>
    </PageSlider>
  );
}
