import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { FieldLabel } from '@/ui/inputs/FieldLabel';
import { AgreeProtocol } from '../page/AgreeProtocol';
import { LOGIN_FIELD } from '../page/field';
import { LoginButton } from '../page/LoginButton';
import { LoginInput } from '../page/LoginInput';
import { TextLink } from '@/ui/buttons/TextLink';
import { GraphCaptcha } from '../shared/GraphCaptcha';
import { Steps } from './Steps';
import type { useLogin } from './use-login';

/** Form in two steps: account and consent, then password and captcha. */
export function PhoneEmailLogin({ login }: { login: ReturnType<typeof useLogin> }) {
  const { t } = useTranslation('login');
  const { push } = useStack();
  const { ToastFail } = useToast();
  const [step, setStep] = useState(0);
  const { accountInfo, updateAccountInfoByKeyValue: update, agreeProtocol } = login;
  const { username, password } = accountInfo;

  const next = () => {
    if (!username) return ToastFail(t('placeholder.username'));
    if (!agreeProtocol) return ToastFail(t('validation.agreeProtocolRequired'));
    login.updateRefreshKey();
    setStep(1);
  };

  const account = (
    <LoginInput kind="username" value={username} setValue={text => update('username', text)} />
  );
  return (
    <>
      <FieldLabel style={styles.label}>{t('labels.username')}</FieldLabel>
      <Steps step={step}>
        <View>
          {account}
          <View style={styles.next}>
            <LoginButton strength={username && agreeProtocol ? 1 : 0.5} onPress={next}>
              {t('common:actions.next')}
            </LoginButton>
          </View>
          <AgreeProtocol checked={agreeProtocol} onCheck={login.setAgreeProtocol} />
        </View>
        <View>
          {account}
          <LoginInput
            kind="password"
            value={password}
            setValue={text => update('password', text)}
          />
          <GraphCaptcha
            refreshKey={login.refreshKey}
            onChangeValue={text => update('captcha', text)}
            onChangeKey={key => update('captchaKey', key)}
            style={LOGIN_FIELD}
          />
          <TextLink
            style={styles.forgotten}
            onPress={() => push('UserPassword', { type: 'reset' })}
          >
            {t('forgotPassword')}
          </TextLink>
          <LoginButton
            strength={login.isCanLogin ? 1 : 0.5}
            loading={login.loading}
            onPress={login.handleClickLogin}
          >
            {t('title')}
          </LoginButton>
        </View>
      </Steps>
    </>
  );
}

const styles = StyleSheet.create({
  label: { fontSize: 16, lineHeight: 22 },
  next: { marginTop: 8, marginBottom: 16 },
  forgotten: { alignSelf: 'flex-end', marginTop: 12, marginBottom: 16 },
});
