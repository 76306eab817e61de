import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { resetTo, useRouteParams } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { Form, type FormHandle } from '@/ui/form/Form';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { TopNavBar } from '@/ui/page/TopNavBar';
import { ThemeAppText } from '@/ui/theme/components';
import { LoginButton } from '../page/LoginButton';
import { LoginPageWrapper } from '../page/LoginPageWrapper';
import { TextLink } from '@/ui/buttons/TextLink';
import { useLoginSuccess } from '../shared/use-login-success';
import { InviteCode } from './InviteCode';
import { REGISTRATIONS, type RegisterValues } from './kinds';
import { RegisterFields } from './RegisterFields';

/** Registration by phone or e-mail. Logs in to the new account. */
export function Register() {
  const { type = 'phone', account = '', areaCode } = useRouteParams<'Register'>();
  const { t } = useTranslation('register');
  const { attemptLogin, onLoginSuccess } = useLoginSuccess();
  const form = useRef<FormHandle<RegisterValues>>(null);
  const [initialValues] = useState({ account, code: '', password: '', confirmPassword: '' });
  const [values, setValues] = useState<RegisterValues>(initialValues);
  const [inviteCode, setInviteCode] = useState('');
  const [inviteError, setInviteError] = useState('');

  const kind = type === 'phone' ? 'phone' : 'email';
  const isReady = Object.values(values).every(value => value.trim()) && !inviteError;

  const submit = useAction(async () => {
    Keyboard.dismiss();
    const checked = form.current?.validate();
    if (!checked?.valid || inviteError) return;
    const [, session] = await attemptLogin(() =>
      REGISTRATIONS[kind].register({ ...checked.values, inviteCode }),
    );
    if (session) await onLoginSuccess(session);
  });

  const handleChange = (changed: Partial<RegisterValues>, all: RegisterValues) => {
    setValues(all);
    // a changed password may no longer match the repeated one
    if ('password' in changed && all.confirmPassword)
      form.current?.validateField('confirmPassword');
  };

  const logIn = () => resetTo('CodeLogin');
  return (
    <LoginPageWrapper>
      <TopNavBar showTopNavBar backgroundColor="transparent" onGoBack={logIn} />
      <KeyboardScrollView contentContainerStyle={styles.content}>
        <ThemeAppText fontSize={16} lineHeight={24} tone="secondary">
          Hi, 新用户
        </ThemeAppText>
        <ThemeAppText accessibilityRole="header" bold fontSize={24} lineHeight={34}>
          欢迎来到VARNEL
        </ThemeAppText>
        <Form
          ref={form}
          initialValues={initialValues}
          onValuesChange={handleChange}
          style={styles.form}
        >
          <RegisterFields
            kind={kind}
            account={values.account}
            fixed={account !== ''}
            givenAreaCode={areaCode}
          />
          <InviteCode
            value={inviteCode}
            setValue={setInviteCode}
            error={inviteError}
            onError={setInviteError}
          />
        </Form>
        <LoginButton strength={isReady ? 1 : 0.6} loading={submit.busy} onPress={submit.run}>
          {t('register')}
        </LoginButton>
        <View style={styles.footer}>
          <ThemeAppText lineHeight={20} tone="secondary">
            {t('existingAccount')}
          </ThemeAppText>
          <TextLink onPress={logIn}>{t('login:login')}</TextLink>
        </View>
      </KeyboardScrollView>
    </LoginPageWrapper>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: 16, paddingHorizontal: 24, paddingBottom: 24 },
  form: { marginTop: 28 },
  footer: { flexDirection: 'row', justifyContent: 'center', gap: 8, marginTop: 20 },
});
