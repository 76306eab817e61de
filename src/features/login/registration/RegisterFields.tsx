import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { formOf } from '@/ui/form/form-of';
import { FormInput } from '@/ui/form/FormInput';
import { FormPhoneInput } from '@/ui/form/FormPhoneInput';
import { FormVerifyCodeInput } from '@/ui/form/FormVerifyCodeInput';
import { LOGIN_FIELD } from '../page/field';
import { REGISTRATIONS, type RegisterValues } from './kinds';

const { FormField } = formOf<RegisterValues>();

type Props = {
  kind: keyof typeof REGISTRATIONS;
  /** Current value of the account field. */
  account: string;
  /** Makes the account read-only, if the login screen passed it on. */
  fixed: boolean;
  /** Calling code of a phone number that the login screen passed on. */
  givenAreaCode?: number;
};

/** Fields for the account, its verification code and the password. */
export function RegisterFields({ kind, account, fixed, givenAreaCode }: Props) {
  const { t } = useTranslation('register');
  const [areaCode, setAreaCode] = useState(givenAreaCode);
  const { label, placeholder, error, isValid, codeLabel, codePlaceholder } = REGISTRATIONS[kind];
  const input = { placeholder: t(placeholder), editable: !fixed };

  return (
    <>
      <FormField
        name="account"
        label={t(label)}
        message={t(error)}
        rules={{ validator: isValid }}
        style={styles.field}
      >
        {kind === 'phone' ? (
          <FormPhoneInput
            {...input}
            firstCode={givenAreaCode}
            onChangeAreaCode={setAreaCode}
            autoComplete="tel"
            style={LOGIN_FIELD}
          />
        ) : (
          <FormInput
            {...input}
            {...PLAIN}
            keyboardType="email-address"
            autoCorrect={false}
            autoComplete="email"
          />
        )}
      </FormField>
      <FormField
        name="code"
        label={t(codeLabel)}
        message={t('errors.verifyCode')}
        rules={{ required: true }}
        style={styles.field}
      >
        <FormVerifyCodeInput
          placeholder={t(codePlaceholder)}
          codeType={kind}
          phoneOrEmail={account}
          areaCode={areaCode}
          style={LOGIN_FIELD}
        />
      </FormField>
      <FormField
        name="password"
        label={t('labels.password')}
        message={t('errors.passwordLength')}
        rules={{ validator: password => password.length >= 6 }}
        style={styles.field}
      >
        <FormInput {...PASSWORD} placeholder={t('placeholder.password')} />
      </FormField>
      <FormField
        name="confirmPassword"
        label={t('labels.confirmPassword')}
        rules={{
          validator: (repeated, { password }) => {
            if (!repeated) return t('errors.confirmPassword');
            return repeated === password || t('errors.passwordMatch');
          },
        }}
        style={styles.field}
      >
        <FormInput {...PASSWORD} placeholder={t('placeholder.confirmPassword')} />
      </FormField>
    </>
  );
}

const PLAIN = { borderColor: 'transparent', autoCapitalize: 'none', style: LOGIN_FIELD } as const;

const PASSWORD = {
  ...PLAIN,
  isSecureTextEntry: true,
  autoCorrect: false,
  maxLength: 20,
  autoComplete: 'new-password',
} as const;

const styles = StyleSheet.create({ field: { marginBottom: 28 } });
