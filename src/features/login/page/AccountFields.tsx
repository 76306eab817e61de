import { StyleSheet } from 'react-native';
import { PhoneInput } from '@/ui/inputs/PhoneInput';
import { NewTabs } from '@/ui/tabs/NewTabs';
import type { LoginState } from '../state/use-login-data';
import { LOGIN_FIELD } from './field';
import { LoginInput } from './LoginInput';

/** The account, by phone or by e-mail. */
export function AccountFields({ login }: { login: LoginState }) {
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
          style={LOGIN_FIELD}
        />
      ) : (
        <LoginInput kind="email" value={login.email} setValue={login.handleEmailChange} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  tabs: { marginTop: 24 },
  tab: { lineHeight: 22 },
});
