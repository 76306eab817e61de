import { StyleSheet } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { Input } from '@/ui/inputs/Input';
import { PhoneInput } from '@/ui/inputs/PhoneInput';
import { NewTabs } from '@/ui/tabs/NewTabs';
import { useTheme } from '@/ui/theme/theme';
import type { LoginState } from '../state/use-login-data';

/** The account, by phone or by e-mail. */
export function AccountFields({ login }: { login: LoginState }) {
  const { t } = useTranslation('login');
  const { theme } = useTheme();
  return (
    <>
      <NewTabs
        tabList={login.LoginTabs}
        value={login.loginType}
        setValue={login.handleTypeChange}
        fontSize={16}
        activeTextStyle={styles.tab}
        containerStyle={styles.tabs}
      />
      {login.loginType === 'phone' ? (
        <PhoneInput
          value={login.phone}
          setValue={login.handlePhoneChange}
          onChangeAreaCode={login.handleAreaCodeChange}
          autoComplete="tel"
          style={styles.field}
        />
      ) : (
        <Input
          placeholder={t('placeholder.email')}
          placeholderTextColor={theme.textColorLight}
          value={login.email}
          setValue={login.handleEmailChange}
          keyboardType="email-address"
          autoCapitalize="none"
          autoCorrect={false}
          autoComplete="email"
          style={styles.field}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  tabs: { marginTop: 24 },
  tab: { lineHeight: 22 },
  field: { height: 48, borderRadius: 24 },
});
