import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  validateBankAccountNumber,
  validateEmail,
  validateIdCardNumber,
  validatePhone,
} from '@/core/validators';
import { useTranslation } from '@/localisation/i18n';
import { formOf } from '@/ui/form/form-of';
import { FormInput } from '@/ui/form/FormInput';
import { FormSelect } from '@/ui/form/FormSelect';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { UNCAPTURED } from '@/ui/uncaptured';
import type { UserCertificateForm } from '../api';
import { IdentifyButton } from '../fields/AuthInputForm';
import { birthdateProblem, cleanCardNumber } from '../record/certificate';
import { ID_CARD, ID_TYPE_LIST, type IdType } from '../record/lists';
import type { CertificateForm, UpdateByField } from '../record/use-certificate';
import { AddressField, GenderField } from './common-fields';

const MAINLAND = 86;

const { Form, FormField } = formOf<UserCertificateForm>();

/** An empty text has its own message, if any. */
const hasLength = (text: string, least: number, most: number) =>
  text === '' || (text.length >= least && text.length <= most);

type Props = {
  ref: Ref<CertificateForm>;
  user: UserCertificateForm;
  idType: IdType;
  onChangeIdType: (type: IdType) => void;
  /** The address of the account stands and cannot be changed here. */
  hasEmail: boolean;
  updateByField: UpdateByField;
  onOpenCalendar: () => void;
  /** Reads the number of the bank card from a photo. */
  onReadBankCard: () => void;
  /** Reads the person from a photo of their document. */
  onReadIdCard?: () => void;
  hasMailingAddress?: boolean;
};

/** Who the user is. Much of it has been read from the document. */
export function UserInfoFormStep(props: Props) {
  const { ref, user, idType, hasEmail, updateByField } = props;
  const { t } = useTranslation('user');
  const isIdCard = idType === ID_CARD;
  const enter = t('startingAuth.form.placeholder');
  const choose = t('startingAuth.form.selectPlaceholder');

  const textField = (field: 'name' | 'idCardNumber' | 'email' | 'phone' | Address) => ({
    placeholder: enter,
    // the phone would change names and numbers into words that it knows
    autoCorrect: false,
    onChangeText: (text: string) => updateByField(field, text),
  });

  return (
    <KeyboardScrollView bottomOffset={20} contentContainerStyle={styles.content}>
      <View {...UNCAPTURED}>
        <Form ref={ref} initialValues={user}>
          <FormField
            name="name"
            label={t('startingAuth.form.name')}
            required
            message={enter + t('startingAuth.form.name')}
          >
            <FormInput {...textField('name')} maxLength={20} />
          </FormField>
          <FormField label={t('startingAuth.form.idType')}>
            <FormSelect
              title={t('startingAuth.form.idTypeSelectTitle')}
              options={ID_TYPE_LIST.map(({ value, label }) => ({ key: value, name: t(label) }))}
              value={idType}
              onSelect={({ key }) => props.onChangeIdType(key as IdType)}
            />
          </FormField>
          <FormField
            name="idCardNumber"
            label={t('startingAuth.form.idNumber')}
            required
            message={enter + t('startingAuth.form.idNumber')}
            rules={{
              validator: number =>
                !isIdCard || validateIdCardNumber(number) || t('startingAuth.tips.invalidIdNumber'),
            }}
          >
            <FormInput
              {...textField('idCardNumber')}
              maxLength={18}
              autoCapitalize="characters"
              suffix={props.onReadIdCard && <IdentifyButton onPress={props.onReadIdCard} />}
            />
          </FormField>
          <GenderField updateByField={updateByField} />
          <FormField
            name="birthdate"
            label={t('startingAuth.form.birthday')}
            required
            message={choose + t('startingAuth.form.birthday')}
            rules={{
              validator: birthdate => {
                const problem = birthdateProblem(birthdate);
                if (problem === 'missing') return choose + t('startingAuth.form.birthday');
                return problem !== 'under18' || t('startingAuth.tips.under18');
              },
            }}
          >
            <FormSelect
              placeholder={t('startingAuth.form.birthday')}
              label={user.birthdate}
              onPress={props.onOpenCalendar}
            />
          </FormField>
          <FormField
            name="bankAccountNumber"
            label={t('startingAuth.form.bankCard')}
            desc={t('startingAuth.form.bankCardDesc')}
            required
            message={enter + t('startingAuth.form.bankCard')}
            rules={{
              validator: number =>
                validateBankAccountNumber(number) || t('startingAuth.tips.bankCardLength'),
            }}
          >
            <FormInput
              placeholder={enter}
              keyboardType="number-pad"
              maxLength={23}
              formatter={cleanCardNumber}
              onChangeText={number => updateByField('bankAccountNumber', number)}
              suffix={<IdentifyButton onPress={props.onReadBankCard} />}
            />
          </FormField>
          <FormField
            name="phone"
            label={t('startingAuth.form.phone')}
            desc={t('startingAuth.form.phoneDesc')}
            required
            message={enter + t('startingAuth.form.phone')}
            rules={{
              validator: phone =>
                validatePhone(phone, isIdCard ? MAINLAND : undefined) ||
                t('startingAuth.tips.invalidPhone'),
            }}
          >
            <FormInput {...textField('phone')} keyboardType="phone-pad" maxLength={11} />
          </FormField>
          <FormField
            name="email"
            label={t('startingAuth.form.email')}
            required
            message={enter + t('startingAuth.form.email')}
            rules={{
              // whoever cannot change the address would be stuck
              validator: address =>
                hasEmail || validateEmail(address) || t('startingAuth.tips.invalidEmail'),
            }}
          >
            <FormInput
              {...textField('email')}
              keyboardType="email-address"
              autoCapitalize="none"
              editable={!hasEmail}
            />
          </FormField>
          <AddressField updateByField={updateByField} />
          <FormField
            name="nativePlace"
            label={t('startingAuth.form.nativePlace')}
            rules={{
              validator: place =>
                hasLength(place, 2, 50) || t('startingAuth.tips.nativePlaceLength'),
            }}
          >
            <FormInput {...textField('nativePlace')} maxLength={50} />
          </FormField>
          {props.hasMailingAddress && (
            <FormField
              name="mailingAddress"
              label={t('startingAuth.form.mailingAddress')}
              rules={{
                validator: address =>
                  hasLength(address, 5, 200) || t('startingAuth.tips.mailingAddressLength'),
              }}
            >
              <FormInput {...textField('mailingAddress')} maxLength={200} />
            </FormField>
          )}
        </Form>
      </View>
    </KeyboardScrollView>
  );
}

type Address = 'mailingAddress' | 'nativePlace';

const styles = StyleSheet.create({
  content: { paddingHorizontal: 24, paddingTop: 8, paddingBottom: 24 },
});
