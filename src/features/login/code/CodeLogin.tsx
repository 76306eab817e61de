import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isSingapore } from '@/core/environments';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { BrandLogo } from '@/ui/pictures/Brand';
import { ThemeAppText } from '@/ui/theme/components';
import { ACCOUNT_KINDS } from '../page/account-kinds';
import { ImageCaptcha } from '../captcha/ImageCaptcha';
import { ExternalLogin } from '../external/ExternalLogin';
import { AccountFields } from '../page/AccountFields';
import { AgreeProtocol } from '../page/AgreeProtocol';
import { LoginButton } from '../page/LoginButton';
import { LoginPageWrapper } from '../page/LoginPageWrapper';
import { LoginTitle } from '../page/LoginTitle';
import { TextLink } from '@/ui/buttons/TextLink';
import { useGetCode } from './use-get-code';
import { useLoginData } from '../page/use-login-data';

/** Default login screen: sends a code to the phone or e-mail address. */
export function CodeLogin() {
  const { t } = useTranslation('login');
  const { top } = useSafeAreaInsets();
  const { push } = useStack();
  const login = useLoginData();
  const { handleValidateGetCode, handleVerifyImageCaptcha } = useGetCode(login);

  return (
    <LoginPageWrapper>
      <KeyboardScrollView contentContainerStyle={[styles.content, { paddingTop: top + 56 }]}>
        <BrandLogo latin={isSingapore} />
        <View style={styles.title}>
          <LoginTitle />
        </View>
        <AccountFields login={login} />
        <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
          {t(isSingapore ? 'unregisteredLoginSg' : 'unregisteredLogin')}
        </ThemeAppText>
        <View style={styles.consent}>
          <AgreeProtocol checked={login.isAgree} onCheck={login.setIsAgree} />
        </View>
        <LoginButton
          strength={login.account && login.isAgree ? 1 : 0.7}
          onPress={handleValidateGetCode}
        >
          {t(ACCOUNT_KINDS[login.loginType].getCode)}
        </LoginButton>
        <TextLink style={styles.password} onPress={() => push('PasswordLogin')}>
          {t('loginWithPassword')}
        </TextLink>
        <ExternalLogin />
      </KeyboardScrollView>
      <ImageCaptcha {...login.imageCaptcha} onSuccess={handleVerifyImageCaptcha} />
    </LoginPageWrapper>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: 24, paddingBottom: 24 },
  title: { marginTop: 40 },
  consent: { marginTop: 20, marginBottom: 16 },
  password: { alignSelf: 'center', marginTop: 20 },
});
