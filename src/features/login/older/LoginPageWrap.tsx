import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isSingapore } from '@/core/environments';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { LOGIN_KINDS } from '@/ui/icons/login-kinds';
import { KeyboardDismissArea } from '@/ui/overlays/KeyboardDismissArea';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { BrandLogo } from '@/ui/pictures/Brand';
import { LoginBackground } from './LoginBackground';
import { LoginKindButton } from '../page/LoginKindButton';
import { LoginTitle } from '../page/LoginTitle';
import { TextLink } from '@/ui/buttons/TextLink';
import { useWechatLogin } from './use-wechat-login';

/** Legacy logins with their own page. */
const PAGES = {
  phoneEmail: {
    name: 'loginType.phoneEmail',
    icon: LOGIN_KINDS['phone-email'],
    route: 'Login',
  },
  phoneCode: {
    name: 'loginType.phoneCode',
    icon: LOGIN_KINDS['phone-code'],
    route: 'LoginByVerifyCode',
  },
  emailCode: {
    name: 'loginType.emailCode',
    icon: LOGIN_KINDS.email,
    route: 'LoginByEmailVerifyCode',
  },
} as const;

type PageName = keyof typeof PAGES;

const NAMES = Object.keys(PAGES) as PageName[];

type Props = PropsWithChildren<{
  /** Current page. The others are offered as buttons. */
  loginType: PageName;
  /** Whether the user has accepted the agreements on this page. */
  agreeProtocol: boolean;
}>;

/** Layout of the legacy login pages. */
export function LoginPageWrap({ loginType, agreeProtocol, children }: Props) {
  const { t } = useTranslation('login');
  const { replace } = useStack();
  const { top } = useSafeAreaInsets();
  const logInByWechat = useWechatLogin(agreeProtocol);
  return (
    <SafeAreaViewPage>
      <LoginBackground />
      <KeyboardDismissArea style={styles.fill}>
        <KeyboardScrollView contentContainerStyle={[styles.content, { paddingTop: top + 50 }]}>
          <BrandLogo width={143} height={56} latin={isSingapore} />
          <View style={styles.title}>
            <LoginTitle />
          </View>
          {children}
          <View style={styles.kinds}>
            {NAMES.filter(name => name !== loginType).map(name => (
              <LoginKindButton
                key={name}
                name={t(PAGES[name].name)}
                icon={PAGES[name].icon}
                onPress={() => replace(PAGES[name].route)}
              />
            ))}
            <LoginKindButton
              name={t('loginType.wechat')}
              icon={LOGIN_KINDS.wechat}
              onPress={logInByWechat}
            />
          </View>
          <TextLink style={styles.create} onPress={() => replace('Register')}>
            {t('createAccount')}
          </TextLink>
        </KeyboardScrollView>
      </KeyboardDismissArea>
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: 24, paddingBottom: 24 },
  title: { marginTop: 24, marginBottom: 20 },
  // at the bottom if the page has spare height
  kinds: { flexDirection: 'row', justifyContent: 'center', marginTop: 'auto', paddingTop: 24 },
  create: { alignSelf: 'center', marginTop: 16 },
});
