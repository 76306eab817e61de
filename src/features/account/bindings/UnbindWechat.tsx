import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut } from '@/core/request/carry-out';
import { mayHaveSucceeded } from '@/core/request/result';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { VerifyCodeInput } from '@/ui/inputs/VerifyCodeInput';
import { unbindWechat, userWechatStatus } from './api';
import { callingCodeOf } from '../calling-code';
import { FormPage } from '../FormPage';
import { BINDING_BOX, BindingInput } from './BindingInput';
import type { Channel } from './channels';
import { VerificationMethod } from './VerificationMethod';

type Props = {
  addresses: Partial<Record<Channel, string>>;
  onCancel: () => void;
  onUnbound: () => Promise<void>;
};

/** Unbinds WeChat, after verification by a code sent to the account's phone or e-mail address. */
export function UnbindWechat({ addresses, onCancel, onUnbound }: Props) {
  const { t } = useTranslation('user');
  const { showLoading, hideLoading } = useToast();
  const [chosen, choose] = useState<Channel>(addresses.phone ? 'phone' : 'email');
  const [code, setCode] = useState('');
  const address = addresses[chosen] ?? '';
  const methods = (['phone', 'email'] as const).filter(channel => addresses[channel]);

  const confirm = useAction(async () => {
    showLoading(t('wechat.unbinding'));
    const proof =
      chosen === 'phone'
        ? { phone: address, phoneCode: code }
        : { email: address, emailCode: code };
    const [error] = await carryOut(
      quiet => unbindWechat(proof, quiet),
      async quiet => (await userWechatStatus(quiet))[1]?.bound === false,
    );
    hideLoading();
    // after a request without a response, the status shows whether it succeeded
    if (error && !mayHaveSucceeded(error)) return;
    await onUnbound();
    setCode('');
  });

  return (
    <FormPage>
      <VerificationMethod
        verifyMethods={methods.map(value => ({
          value,
          label: t(`wechat.methods.${value}`),
          desc: t(`wechat.${value}Description`),
        }))}
        method={chosen}
        setMethod={next => {
          choose(next);
          setCode('');
        }}
      />
      <BindingInput value={address} editable={false} />
      <VerifyCodeInput
        codeType={chosen}
        phoneOrEmail={address}
        areaCode={callingCodeOf(address)}
        placeholder={t(`register:placeholder.${chosen}VerifyCode`)}
        code={code}
        setCode={setCode}
        style={BINDING_BOX}
      />
      <View style={styles.buttons}>
        <Button
          fill
          rounded
          size="large"
          disabled={!code}
          loading={confirm.busy}
          onPress={confirm.run}
        >
          {t('wechat.confirmUnbind')}
        </Button>
        <Button fill rounded size="large" type="default" disabled={confirm.busy} onPress={onCancel}>
          {t('common:actions.cancel')}
        </Button>
      </View>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: 16, marginTop: 16 },
});
