import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { getUserEmail, getUserPhoneNumber } from '@/core/api/user';
import { useAction } from '@/core/hooks/use-action';
import { useRequest } from '@/core/hooks/use-request';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut } from '@/core/request/carry-out';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { InputWithError } from '@/ui/inputs/InputWithError';
import { PhoneInput } from '@/ui/inputs/PhoneInput';
import { VerifyCodeInput } from '@/ui/inputs/VerifyCodeInput';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { NewTabs } from '@/ui/tabs/NewTabs';
import { useTheme } from '@/ui/theme/theme';
import type { Channel } from '../bindings/channels';
import { callingCodeOf } from '../calling-code';
import { FormPage } from '../FormPage';
import { PASSWORD_KINDS } from './kinds';
import { findMistake, isFilledIn, type PasswordEntries } from './password-rules';

const MAX_LENGTH = 20;

const EMPTY: PasswordEntries = {
  phone: '',
  email: '',
  code: '',
  oldPassword: '',
  password: '',
  confirmPassword: '',
};

type Props = {
  kind: keyof typeof PASSWORD_KINDS;
  /** "edit" requires the old password; "reset" is for a forgotten one. */
  mode: 'reset' | 'edit';
  channels: readonly Channel[];
  initialChannel: Channel;
  /** Fills in the account's phone and e-mail address, which can't be edited then. */
  prefillsAccount: boolean;
  /** Shows a validation error. */
  onMistake: (text: string) => void;
  onDone: () => unknown;
};

/** Form for a new password, with a code sent to the account's phone or e-mail address. */
export function PasswordForm(props: Props) {
  const { mode, channels, prefillsAccount, onMistake, onDone } = props;
  const kind = PASSWORD_KINDS[props.kind];
  const { t } = useTranslation('user');
  const { text } = useTheme();
  const { ToastSuccess, showLoading, hideLoading } = useToast();
  const [channel, setChannel] = useState(props.initialChannel);
  const [chosenCode, setChosenCode] = useState(86);
  const [typed, setTyped] = useState(EMPTY);
  const account = {
    phone: useRequest(getUserPhoneNumber, [], { when: prefillsAccount }).data,
    email: useRequest(getUserEmail, [], { when: prefillsAccount }).data,
  };
  const entries = {
    ...typed,
    phone: account.phone || typed.phone,
    email: account.email || typed.email,
  };
  const callingCode = account.phone ? callingCodeOf(account.phone) : chosenCode;
  const rules = { channel, callingCode, asksOldPassword: mode === 'edit', isValid: kind.isValid };
  const set = (name: keyof PasswordEntries) => (text: string) =>
    setTyped(old => ({ ...old, [name]: text }));

  const choose = (next: Channel) => {
    if (next === channel) return;
    set('code')('');
    setChannel(next);
    ToastSuccess(t(`${kind.texts}.${next === 'phone' ? 'switchPhone' : 'switchEmail'}`));
  };

  const submit = useAction(async () => {
    Keyboard.dismiss();
    const mistake = findMistake(entries, rules);
    if (mistake) return onMistake(t(kind.mistakes[mistake]));
    showLoading(t(kind.progress));
    const [error] = await carryOut(
      quiet => kind.send[mode][channel](entries, quiet),
      quiet => kind.isSet(entries, quiet),
    );
    hideLoading();
    if (error) return;
    ToastSuccess(t(`${kind.texts}.${mode === 'reset' ? 'resetSuccess' : 'modifySuccess'}`));
    await onDone();
  });

  const password = (name: keyof (typeof kind)['fields']) => (
    <InputWithError
      isSecureTextEntry
      autoCapitalize="none"
      autoCorrect={false}
      maxLength={MAX_LENGTH}
      label={t(kind.fields[name][0])}
      placeholder={t(kind.fields[name][1])}
      value={entries[name]}
      setValue={set(name)}
      {...INPUT_PROPS[props.kind][name]}
    />
  );

  return (
    <SafeAreaViewPage
      topNavBarProps={{
        title: t(`${kind.texts}.${mode === 'reset' ? 'resetTitle' : 'modifyTitle'}`),
      }}
    >
      <NewTabs
        tabList={channels.map(key => ({ key, name: t(`register:tabs.${key}`) }))}
        value={channel}
        setValue={choose}
        fontSize={16}
        containerStyle={styles.tabs}
      />
      <FormPage style={styles.page}>
        {channel === 'phone' ? (
          <PhoneInput
            // remounts the field with the calling code of the account's number
            key={account.phone}
            firstCode={account.phone ? callingCode : undefined}
            autoComplete="tel"
            value={entries.phone}
            setValue={set('phone')}
            editable={!account.phone}
            onChangeAreaCode={setChosenCode}
            style={styles.phone}
          />
        ) : (
          <InputWithError
            keyboardType="email-address"
            autoComplete="email"
            autoCapitalize="none"
            autoCorrect={false}
            placeholder={t(kind.email)}
            value={entries.email}
            setValue={set('email')}
            editable={!account.email}
          />
        )}
        <VerifyCodeInput
          codeType={channel}
          phoneOrEmail={entries[channel]}
          areaCode={callingCode}
          label={t(`${kind.texts}.${channel}Code`)}
          labelColor={text.textColorSecondary}
          placeholder={t(`${kind.texts}.${channel}Code`)}
          code={entries.code}
          setCode={set('code')}
          style={styles.code}
        />
        {mode === 'edit' && password('oldPassword')}
        {password('password')}
        {password('confirmPassword')}
        <View style={styles.submit}>
          <Button
            fill
            rounded
            size="large"
            disabled={!isFilledIn(entries, rules)}
            loading={submit.busy}
            onPress={submit.run}
          >
            {t(kind.submit[mode])}
          </Button>
        </View>
      </FormPage>
    </SafeAreaViewPage>
  );
}

const DIGITS = { keyboardType: 'number-pad', autoComplete: 'off' } as const;

/** Settings for the keyboard and the password manager. */
const INPUT_PROPS = {
  login: {
    oldPassword: { autoComplete: 'current-password', textContentType: 'password' },
    password: { autoComplete: 'new-password', textContentType: 'newPassword' },
    confirmPassword: { autoComplete: 'new-password', textContentType: 'newPassword' },
  },
  pay: { oldPassword: DIGITS, password: DIGITS, confirmPassword: DIGITS },
} as const;

const styles = StyleSheet.create({
  tabs: { paddingHorizontal: 24 },
  page: { paddingTop: 16 },
  phone: { borderRadius: 24 },
  code: { marginBottom: 16 },
  submit: { marginTop: 16 },
});
