import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut, QUIET } from '@/core/request/carry-out';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { cleanCode } from '@/ui/inputs/code-cells';
import { InputWithError } from '@/ui/inputs/InputWithError';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { getPayPasswordStatus, setPayPassword } from '../api';
import { FormPage } from '../FormPage';
import { isPayPassword } from './password-rules';

const PASSWORD_LENGTH = 6;

type InputProps = {
  title: string;
  value: string;
  setValue: (digits: string) => void;
  placeholder?: string;
};

function PasswordInput({ title, value, setValue, placeholder }: InputProps) {
  const { t } = useTranslation('user');
  return (
    <InputWithError
      isSecureTextEntry
      keyboardType="number-pad"
      autoComplete="off"
      label={title}
      placeholder={placeholder ?? t('payPassword.inputPlaceholder')}
      value={value}
      setValue={typed => setValue(cleanCode(typed, PASSWORD_LENGTH))}
    />
  );
}

const findMistake = (password: string, repeated: string) => {
  if (!password || !repeated) return 'payPassword.errorIncomplete';
  if (!isPayPassword(password)) return 'payPassword.errorFormat';
  if (!isPayPassword(repeated)) return 'payPassword.errorConfirmFormat';
  return password === repeated ? undefined : 'payPassword.errorNotMatch';
};

/** Sets the first transfer password of an account. */
export function PayPassword() {
  const { t } = useTranslation('user');
  const { goBack } = useStack();
  const { ToastSuccess, ToastOffline, showLoading, hideLoading } = useToast();
  const [password, setPassword] = useState('');
  const [repeated, setRepeated] = useState('');

  const save = useAction(async () => {
    Keyboard.dismiss();
    const mistake = findMistake(password, repeated);
    if (mistake) return ToastOffline(t(mistake));
    showLoading(t('payPassword.setting'));
    // if a password already existed, the status doesn't prove that this one was saved
    const [, wasSet] = await getPayPasswordStatus(QUIET);
    const [error] = await carryOut(
      quiet => setPayPassword(password, quiet),
      async quiet => wasSet === false && (await getPayPasswordStatus(quiet))[1] === true,
    );
    hideLoading();
    if (error) return;
    ToastSuccess(t('payPassword.setSuccess'));
    goBack();
  });

  return (
    <SafeAreaViewPage topNavBarProps={{ title: t('payPassword.setTitle') }}>
      <FormPage style={styles.page}>
        <PasswordInput
          title={t('payPassword.password')}
          placeholder={t('payPassword.placeholderSet')}
          value={password}
          setValue={setPassword}
        />
        <PasswordInput
          title={t('payPassword.confirmPassword')}
          placeholder={t('payPassword.placeholderConfirm')}
          value={repeated}
          setValue={setRepeated}
        />
        <Button
          fill
          rounded
          size="large"
          loading={save.busy}
          onPress={save.run}
          // pale, but still enabled, to show what is missing
          containerStyle={[styles.save, (!password || !repeated) && styles.incomplete]}
        >
          {t('payPassword.save')}
        </Button>
      </FormPage>
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: 16 },
  save: { marginTop: 'auto' },
  incomplete: { opacity: 0.5 },
});
