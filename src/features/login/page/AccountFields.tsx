/*
 * Draws the account entry of a login screen without any state of its own. The tabs and the field
 * below them read the same `LoginState`, and edits go back through its handlers, which also store
 * or forget the account.
 */
import { StyleSheet } from 'react-native';
import { PhoneInput } from '@/ui/inputs/PhoneInput';
import { NewTabs } from '@/ui/tabs/NewTabs';
import type { LoginType } from './account-kinds';
import type { LoginState } from './use-login-data';
import { LOGIN_FIELD } from './field';
import { LoginInput } from './LoginInput';

type AccountFieldProps = {
  type: LoginType;
  label?: string;
  value: string;
  setValue: (account: string) => void;
  onChangeAreaCode: (areaCode: number) => void;
};

/** Field for a phone number with its calling code, or for an e-mail address. */
export function AccountField({ type, onChangeAreaCode, ...field }: AccountFieldProps) {
  // `onChangeAreaCode` is taken out of the rest props above, so it reaches only the phone input.
  if (type === 'email') return <LoginInput kind="email" {...field} />;
  return (
    <PhoneInput
      {...field}
      onChangeAreaCode={onChangeAreaCode}
      autoComplete="tel"
      style={LOGIN_FIELD}
    />
  );
}

/** Account field with tabs for phone and e-mail. */
export function AccountFields({ login }: { login: LoginState }) {
  // `account` already belongs to the selected tab, so the setter must be chosen by the same type;
  // otherwise typing would change the entry of the other tab.
  const { loginType: type, account } = login;
  return (
    <>
      <NewTabs
        tabList={login.LoginTabs}
        value={type}
        setValue={login.handleTypeChange}
        fontSize={16}
        activeTextStyle={styles.tab}
        containerStyle={styles.tabs}
      />
      <AccountField
        type={type}
        value={account}
        setValue={type === 'phone' ? login.handlePhoneChange : login.handleEmailChange}
        onChangeAreaCode={login.handleAreaCodeChange}
      />
    </>
  );
}

const styles = StyleSheet.create({
  tabs: { marginTop: 24 },
  tab: { lineHeight: 22 },
});
