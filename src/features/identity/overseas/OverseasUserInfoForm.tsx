import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { validateBankAccountNumber, validateEmail, validatePhone } from '@/core/validators';
import { useTranslation } from '@/localisation/i18n';
import { formOf } from '@/ui/form/form-of';
import { FormInput } from '@/ui/form/FormInput';
import { FormSelect } from '@/ui/form/FormSelect';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { SecretView } from '@/ui/SecretView';
import type { UserCertificateForm } from '../api';
import { AddressField, GenderField } from '../information/common-fields';
import { cleanCardNumber } from '../record/certificate';
import type { CertificateForm, UpdateByField } from '../record/use-certificate';
import { isDocumentNumber, OVERSEAS_ID_TYPE_LIST, type OverseasIdType } from './lists';

/** The two parts of the name are the wizard's own: the record holds them as one. */
type Values = UserCertificateForm & { firstName?: string; lastName?: string };

const { Form, FormField } = formOf<Values>();

type Props = {
  ref: Ref<CertificateForm>;
  user: UserCertificateForm;
  idType: OverseasIdType;
  setIdType: (type: OverseasIdType) => void;
  /** The address of the account stands and cannot be changed here. */
  hasEmail: boolean;
  firstName: string;
  lastName: string;
  setFirstName: (name: string) => void;
  setLastName: (name: string) => void;
  updateByField: UpdateByField;
  onOpenCalendar: () => void;
};

/** Who the user is, as overseas documents tell it. */
export function OverseasUserInfoForm(props: Props) {
  const { ref, user, idType, setIdType, hasEmail, updateByField } = props;
  const { firstName, lastName, setFirstName, setLastName, onOpenCalendar } = props;
  const { t } = useTranslation('user');
  const enter = t('startingAuth.form.placeholder');
  const choose = t('startingAuth.form.selectPlaceholder');

  const textField = (field: 'idCardNumber' | 'phone' | 'email') => ({
    placeholder: enter,
    autoCorrect: false,
    onChangeText: (text: string) => updateByField(field, text),
  });

  const nameField = (name: 'firstName' | 'lastName', change: (text: string) => void) => {
    const label = t(`overseasUserAuth.${name}`);
    return (
      <FormField
        name={name}
        label={label}
        required
        message={`${enter.trimEnd()} ${label}`}
        style={styles.half}
      >
        <FormInput placeholder={enter} maxLength={20} autoCorrect={false} onChangeText={change} />
      </FormField>
    );
  };

  return (
    <KeyboardScrollView bottomOffset={20} contentContainerStyle={styles.content}>
      <SecretView>
        <Form ref={ref} initialValues={{ ...user, firstName, lastName }}>
          <View style={styles.row}>
            {nameField('firstName', setFirstName)}
            {nameField('lastName', setLastName)}
          </View>
          <FormField label={t('startingAuth.form.idType')} required>
            <FormSelect
              title={t('startingAuth.form.idTypeSelectTitle')}
              options={OVERSEAS_ID_TYPE_LIST.map(({ value, label }) => ({
                key: value,
                name: t(label),
              }))}
              value={idType}
              onSelect={({ key }) => {
                setIdType(key as OverseasIdType);
                updateByField('idCardNumber', '');
              }}
            />
          </FormField>
          <FormField
            name="idCardNumber"
            label={t('startingAuth.form.idNumber')}
            required
            message={enter + t('startingAuth.form.idNumber')}
            rules={{
              validator: number =>
                isDocumentNumber(number, idType) || t('startingAuth.tips.invalidIdNumber'),
            }}
          >
            <FormInput {...textField('idCardNumber')} maxLength={30} autoCapitalize="characters" />
          </FormField>
          <GenderField updateByField={updateByField} />
          <FormField
            name="birthdate"
            label={t('startingAuth.form.birthday')}
            required
            message={choose + t('startingAuth.form.birthday')}
          >
            <FormSelect
              placeholder={t('startingAuth.form.birthday')}
              label={user.birthdate}
              onPress={onOpenCalendar}
            />
          </FormField>
          <FormField
            name="bankAccountNumber"
            label={t('startingAuth.form.bankCard')}
            required
            message={t('startingAuth.tips.bankCardLength')}
            rules={{ validator: validateBankAccountNumber }}
          >
            <FormInput
              placeholder={enter}
              keyboardType="number-pad"
              // room for the blanks of a pasted number
              maxLength={23}
              formatter={cleanCardNumber}
              onChangeText={number => updateByField('bankAccountNumber', number)}
            />
          </FormField>
          <FormField
            name="phone"
            label={t('overseasUserAuth.phone')}
            required
            message={t('startingAuth.tips.invalidPhone')}
            rules={{ validator: phone => validatePhone(phone) }}
          >
            <FormInput {...textField('phone')} keyboardType="phone-pad" maxLength={20} />
          </FormField>
          <FormField
            name="email"
            label={t('startingAuth.form.email')}
            required
            message={t('startingAuth.tips.invalidEmail')}
            // whoever cannot change the address would be stuck
            rules={{ validator: address => hasEmail || validateEmail(address) }}
          >
            <FormInput
              {...textField('email')}
              keyboardType="email-address"
              autoCapitalize="none"
              editable={!hasEmail}
            />
          </FormField>
          <AddressField updateByField={updateByField} />
        </Form>
      </SecretView>
    </KeyboardScrollView>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 24, paddingTop: 8, paddingBottom: 24 },
  row: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
});
