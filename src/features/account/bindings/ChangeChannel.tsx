import { StyleSheet } from 'react-native';
import { CODE_LENGTH } from '@/core/constants';
import { GraphCaptcha } from '@/features/login/shared/GraphCaptcha';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { VerifyCodeInput } from '@/ui/inputs/VerifyCodeInput';
import { PageSlider } from '@/ui/page/PageSlider';
import { AddressInput } from './AddressInput';
import { BINDING_BOX, BindingInput } from './BindingInput';
import { BindingStep } from './BindingStep';
import { CHANNELS, type Channel } from './channels';
import { useChannelChange } from './use-channel-change';
import { OTHER_CHANNEL, TOTP, TwoStepVerifyMethod } from './VerificationMethod';
import { VerifyCode } from './VerifyCode';

type Props = {
  channel: Channel;
  /** Phone number or e-mail address that is bound now. */
  current: string;
  verifyTypes: readonly number[];
  /** Address of the other channel, which can receive a code as proof; empty if there is none. */
  proof: string;
};

/** Replaces the login phone or e-mail address. */
export function ChangeChannel({ channel, current, verifyTypes, proof }: Props) {
  const { t } = useTranslation('user');
  const change = useChannelChange(channel, verifyTypes, proof);
  const { step, busy, address, captcha, method, codes } = change;
  const { other, texts } = CHANNELS[channel];
  const button = { fill: true, rounded: true, size: 'large', loading: busy } as const;

  return (
    <PageSlider currentIndex={step}>
      <BindingStep title={t(`login.${channel}.pageTitle2`)} desc={t(`login.${channel}.bindDesc`)}>
        <BindingInput label={t(texts.current)} value={current} editable={false} />
        <AddressInput
          type={channel}
          label={t(texts.next)}
          address={address}
          onChange={change.changeAddress}
        />
        <GraphCaptcha
          label={t('login:labels.verifyCode')}
          refreshKey={captcha.refreshKey}
          onChangeValue={typed => captcha.setImgCaptcha(old => ({ ...old, captcha: typed }))}
          onChangeKey={captchaKey => captcha.setImgCaptcha(old => ({ ...old, captchaKey }))}
          containerStyle={styles.captcha}
          style={styles.field}
        />
        <VerifyCodeInput
          codeType={channel}
          phoneOrEmail={address.value}
          beforeGetCode={change.passCaptcha}
          label={t(`register:labels.${channel}VerifyCode`)}
          placeholder={t(`register:placeholder.${channel}VerifyCode`)}
          code={codes.newCode}
          setCode={newCode => change.setCodes({ newCode })}
          style={BINDING_BOX}
        />
        <Button
          {...button}
          disabled={!address.value || !captcha.imgCaptcha.captcha || !codes.newCode}
          onPress={change.verifyNew}
        >
          {t('login.common.next')}
        </Button>
      </BindingStep>

      <BindingStep title={t('login.common.twoStepVerify')} desc={t(texts.whyProof)}>
        <TwoStepVerifyMethod
          type={other}
          verifyTypes={verifyTypes}
          method={method}
          setMethod={change.setMethod}
        />
        {method === OTHER_CHANNEL && <AddressInput type={other} address={change.proofAddress} />}
        {method === TOTP && (
          <BindingInput
            keyboardType="number-pad"
            textContentType="oneTimeCode"
            autoComplete="one-time-code"
            maxLength={CODE_LENGTH}
            placeholder={t('login.common.totpPlaceholder')}
            value={codes.totpCode}
            setValue={totpCode => change.setCodes({ totpCode })}
          />
        )}
        {method === OTHER_CHANNEL ? (
          <Button {...button} disabled={!proof} onPress={change.sendProofCode}>
            {t('login.common.getVerifyCode')}
          </Button>
        ) : (
          <Button
            {...button}
            disabled={method !== TOTP || !codes.totpCode}
            onPress={change.proveByTotp}
          >
            {t('login.common.next')}
          </Button>
        )}
      </BindingStep>

      <BindingStep
        title={t(`login.common.${other}Verify`)}
        desc={t(`login.common.${other}VerifyDesc`)}
      >
        <VerifyCode
          type={other}
          active={step === 2}
          code={codes.proofCode}
          setCode={proofCode => change.setCodes({ proofCode })}
          countdown={change.countdown}
          onResend={change.resend}
        />
        <Button
          {...button}
          disabled={codes.proofCode.length < CODE_LENGTH}
          onPress={change.proveByCode}
        >
          {t(texts.finish)}
        </Button>
      </BindingStep>
    </PageSlider>
  );
}

const styles = StyleSheet.create({
  captcha: { marginBottom: 16 },
  field: { borderRadius: BINDING_BOX.borderRadius },
});
