import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isSingapore } from '@/core/environments';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { BrandLogo } from '@/ui/pictures/Brand';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { ACCOUNT_KINDS } from './account-kinds';
import { AccountFields } from './page/AccountFields';
import { AgreeProtocol } from './page/AgreeProtocol';
import { LoginPageWrapper } from './page/LoginPageWrapper';
import { LoginTitle } from './page/LoginTitle';
import { useGetCode } from './state/use-get-code';
import { useLoginData } from './state/use-login-data';

/** The entrance: a login by a code that is sent to the phone or e-mail address. */
export function CodeLogin() {
  const { t } = useTranslation('login');
  const { text, secondary } = useTheme();
  const { top } = useSafeAreaInsets();
  const { push } = useStack();
  const login = useLoginData();
  const { handleValidateGetCode } = useGetCode(login);
  const isReady = login.account !== '' && login.isAgree;

  return (
    <LoginPageWrapper>
      <KeyboardScrollView contentContainerStyle={[styles.content, { paddingTop: top + 72 }]}>
        <BrandLogo />
        <View style={styles.title}>
          <LoginTitle />
        </View>
        <AccountFields login={login} />
        <ThemeAppText fontSize={12} lineHeight={18} color={text.textColorSecondary}>
          {t(isSingapore ? 'unregisteredLoginSg' : 'unregisteredLogin')}
        </ThemeAppText>
        <View style={styles.consent}>
          <AgreeProtocol checked={login.isAgree} onCheck={login.setIsAgree} />
        </View>
        <Button
          size="large"
          fill
          rounded
          containerStyle={!isReady && styles.notReady}
          style={styles.button}
          textStyle={styles.buttonText}
          onPress={handleValidateGetCode}
        >
          {t(ACCOUNT_KINDS[login.loginType].getCode)}
        </Button>
        <Pressable
          accessibilityRole="link"
          hitSlop={12}
          onPress={() => push('PasswordLogin')}
          style={({ pressed }) => [styles.link, pressed && styles.pressed]}
        >
          <ThemeAppText color={secondary}>{t('loginWithPassword')}</ThemeAppText>
        </Pressable>
      </KeyboardScrollView>
    </LoginPageWrapper>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: 24, paddingBottom: 24 },
  title: { marginTop: 40 },
  consent: { marginTop: 20, marginBottom: 16 },
  notReady: { opacity: 0.7 },
  button: { height: 48 },
  buttonText: { fontSize: 16 },
  link: { alignSelf: 'center', marginTop: 20 },
  pressed: { opacity: 0.6 },
});
