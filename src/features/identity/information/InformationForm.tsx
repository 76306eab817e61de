import { useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { validateBankAccountNumber, validateEmail } from '@/core/validators';
import { useTranslation } from '@/localisation/i18n';
import { Calendar } from '@/ui/calendar/Calendar';
import { formOf } from '@/ui/form/form-of';
import { FormSelect } from '@/ui/form/FormSelect';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { UNCAPTURED } from '@/ui/uncaptured';
import type { UserCertificateForm } from '../api';
import { IdentifyButton } from '../fields/AuthInputForm';
import { birthdateProblem, cleanCardNumber, dateOf } from '../record/certificate';
import { GENDER_LIST } from '../record/lists';
import type { CertificateForm, UpdateByField } from '../record/use-certificate';
import { hasLength, RecordField } from './RecordField';
import type { FormVariant } from './variants';

const { Form, FormField } = formOf<UserCertificateForm>();

export type InformationProps<IdType extends string> = {
  ref: Ref<CertificateForm>;
  user: UserCertificateForm;
  idType: IdType;
  onChangeIdType: (type: IdType) => void;
  /** The account has an e-mail address, which can't be changed here. */
  hasEmail: boolean;
  updateByField: UpdateByField;
};

type Props<IdType extends string> = InformationProps<IdType> & {
  variant: FormVariant<IdType>;
  /** Fields of the name, which come first. */
  name: ReactNode;
  /** Reads the document from a photo. */
  onReadIdCard?: () => void;
  /** Reads the number of the bank card from a photo. */
  onReadBankCard?: () => void;
  /** Additional fields at the end. */
  children?: ReactNode;
};

/** Personal data of the identity record, on the mainland and overseas. */
export function InformationForm<IdType extends string>(props: Props<IdType>) {
  const { ref, user, variant, idType, hasEmail, updateByField } = props;
  const { onReadIdCard, onReadBankCard } = props;
  const { t } = useTranslation('user');
  const [calendarVisible, setCalendarVisible] = useState(false);
  const choose = t('startingAuth.form.selectPlaceholder');

  const checkBirthdate = (birthdate: string) => {
    const problem = birthdateProblem(birthdate);
    if (problem === 'missing') return choose + t('startingAuth.form.birthday');
    return !variant.adultsOnly || problem !== 'under18' || t('startingAuth.tips.under18');
  };

  return (
    <>
      <KeyboardScrollView bottomOffset={20} contentContainerStyle={styles.content}>
        <View {...UNCAPTURED}>
          <Form ref={ref} initialValues={user}>
            {props.name}
            <FormField label={t('startingAuth.form.idType')} required={variant.marksIdType}>
              <FormSelect
                title={t('startingAuth.form.idTypeSelectTitle')}
                options={variant.idTypes.map(({ value, label }) => ({
                  key: value,
                  name: t(label),
                }))}
                value={idType}
                onSelect={({ key }) => props.onChangeIdType(key as IdType)}
              />
            </FormField>
            <RecordField
              field="idCardNumber"
              label="user:startingAuth.form.idNumber"
              required
              rule={{
                isValid: number => variant.idNumber.isValid(number, idType),
                error: 'user:startingAuth.tips.invalidIdNumber',
              }}
              maxLength={variant.idNumber.maxLength}
              autoCapitalize="characters"
              suffix={onReadIdCard && <IdentifyButton onPress={onReadIdCard} />}
              updateByField={updateByField}
            />
            <FormField
              name="gender"
              label={t('startingAuth.form.gender')}
              required
              message={choose + t('startingAuth.form.gender')}
            >
              <FormSelect
                placeholder={t('startingAuth.form.genderSelectTitle')}
                options={GENDER_LIST.map(({ value, label }) => ({ key: value, name: t(label) }))}
                onSelect={({ key }) => updateByField('gender', key as 0 | 1)}
              />
            </FormField>
            <FormField
              name="birthdate"
              label={t('startingAuth.form.birthday')}
              required
              rules={{ validator: checkBirthdate }}
            >
              <FormSelect
                placeholder={t('startingAuth.form.birthday')}
                label={user.birthdate}
                onPress={() => setCalendarVisible(true)}
              />
            </FormField>
            <RecordField
              field="bankAccountNumber"
              label="user:startingAuth.form.bankCard"
              hint={variant.bankCardHint}
              required
              rule={{
                isValid: validateBankAccountNumber,
                error: 'user:startingAuth.tips.bankCardLength',
              }}
              keyboardType="number-pad"
              // 19 digits and the spaces of a pasted number
              maxLength={23}
              formatter={cleanCardNumber}
              suffix={onReadBankCard && <IdentifyButton onPress={onReadBankCard} />}
              updateByField={updateByField}
            />
            <RecordField
              field="phone"
              label={variant.phone.label}
              hint={variant.phone.hint}
              required
              rule={{
                isValid: phone => variant.phone.isValid(phone, idType),
                error: 'user:startingAuth.tips.invalidPhone',
              }}
              keyboardType="phone-pad"
              maxLength={variant.phone.maxLength}
              updateByField={updateByField}
            />
            <RecordField
              field="email"
              label="user:startingAuth.form.email"
              required
              rule={{
                // an address that can't be edited must not block the user
                isValid: address => hasEmail || validateEmail(address),
                error: 'user:startingAuth.tips.invalidEmail',
              }}
              keyboardType="email-address"
              autoCapitalize="none"
              editable={!hasEmail}
              updateByField={updateByField}
            />
            <RecordField
              field="residentialAddress"
              label="user:startingAuth.form.address"
              required
              rule={{ isValid: hasLength(5, 200), error: 'user:startingAuth.tips.addressLength' }}
              maxLength={200}
              updateByField={updateByField}
            />
            {props.children}
          </Form>
        </View>
      </KeyboardScrollView>
      <Calendar
        show={calendarVisible}
        format="YYYY-MM-DD"
        maxDate={new Date()}
        defaultDate={dateOf(user.birthdate)}
        confirmText={t('startingAuth.actions.confirm')}
        onConfirm={(birthdate = '') => updateByField('birthdate', birthdate)}
        onClose={() => setCalendarVisible(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 24, paddingTop: 8, paddingBottom: 24 },
});
