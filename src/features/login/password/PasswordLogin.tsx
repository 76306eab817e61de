/*
 * Connects the entries of `useLoginData` with the login steps of `usePasswordLogin`. The button
 * does not send the login: it validates the entries, asks for consent if needed and opens the
 * captcha. Solving the captcha calls `confirmAccountLogin`, which sends the request. If that
 * fails, the captcha either closes or shows a new picture, depending on the error.
 */
import { StyleSheet, View } from 'react-native';
import { resetTo, useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { TopNavBar } from '@/ui/page/TopNavBar';
import { ImageCaptcha } from '../captcha/ImageCaptcha';
import { AccountFields } from '../page/AccountFields';
import { AgreeProtocol } from '../page/AgreeProtocol';
import { LoginButton } from '../page/LoginButton';
import { LoginInput } from '../page/LoginInput';
import { LoginPageWrapper } from '../page/LoginPageWrapper';
import { LoginTitle } from '../page/LoginTitle';
import { TextLink } from '@/ui/buttons/TextLink';
import { useLoginData } from '../page/use-login-data';
import { usePasswordLogin } from './use-password-login';

/** Login by phone or e-mail address and password. */
export function PasswordLogin() {
  const { t } = useTranslation('login');
  const { push } = useStack();
  // The fields, the captcha and the login hook must share this one state; a second `useLoginData`
  // call would hold separate entries.
  const login = useLoginData();
  const { loading, handleValidateLogin, confirmAccountLogin } = usePasswordLogin(login);
  // These only set the strength of the button. An account that is filled in but invalid gives full
  // strength too, and is reported after the press.
  const { account, password, isAgree } = login;
  // Serves the back button as well as the link, so both lead to the code login.
  const logInByCode = () => resetTo('CodeLogin');

  return (
    <LoginPageWrapper>
      <TopNavBar
        showTopNavBar
        backgroundColor="transparent"
        onGoBack={logInByCode}
        renderRight={<TextLink onPress={logInByCode}>{t('loginWithCode')}</TextLink>}
      />
      <KeyboardScrollView contentContainerStyle={styles.content}>
        <LoginTitle />
        <AccountFields login={login} />
        <LoginInput kind="password" value={password} setValue={login.setPassword} />
        <TextLink style={styles.forgotten} onPress={() => push('UserPassword', { type: 'reset' })}>
          {t('forgotPassword')}
        </TextLink>
        <View style={styles.consent}>
          <AgreeProtocol checked={isAgree} onCheck={login.setIsAgree} />
        </View>
        <LoginButton
          strength={account && password && isAgree ? 1 : 0.7}
          loading={loading}
          onPress={handleValidateLogin}
        >
          {t('title')}
        </LoginButton>
      </KeyboardScrollView>
      <ImageCaptcha {...login.imageCaptcha} onSuccess={confirmAccountLogin} />
    </LoginPageWrapper>
  );
}

/**
 * `flexGrow` lets short content fill the scroll view, while longer content can still scroll.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: 32, paddingHorizontal: 24, paddingBottom: 24 },
  forgotten: { alignSelf: 'flex-end' },
  consent: { marginTop: 28, marginBottom: 16 },
});
