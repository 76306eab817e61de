import { StyleSheet, View } from 'react-native';
import type { UserCertificateForm } from '../api';
import { useTranslation } from '@/localisation/i18n';
import { formOf } from '@/ui/form/form-of';
import { FormInput } from '@/ui/form/FormInput';
import { InformationForm, type InformationProps } from '../information/InformationForm';
import { OVERSEAS } from '../information/variants';
import type { OverseasIdType } from './lists';

/** The wizard keeps the two parts of the name; the identity record has only the full one. */
type Names = { firstName: string; lastName: string };

const { FormField } = formOf<UserCertificateForm & Names>();

type Props = InformationProps<OverseasIdType> &
  Names & {
    setFirstName: (name: string) => void;
    setLastName: (name: string) => void;
  };

/** Personal data for the overseas verification. */
export function OverseasUserInfoForm(props: Props) {
  const { firstName, lastName, setFirstName, setLastName, ...form } = props;
  const { t } = useTranslation('user');
  const enter = t('startingAuth.form.placeholder');

  const nameField = (name: keyof Names, onChange: (text: string) => void) => {
    const label = t(`overseasUserAuth.${name}`);
    return (
      <FormField
        name={name}
        label={label}
        required
        message={`${enter.trimEnd()} ${label}`}
        style={styles.half}
      >
        <FormInput placeholder={enter} maxLength={20} autoCorrect={false} onChangeText={onChange} />
      </FormField>
    );
  };

  const values: UserCertificateForm & Names = { ...form.user, firstName, lastName };
  return (
    <InformationForm
      {...form}
      user={values}
      variant={OVERSEAS}
      name={
        <View style={styles.row}>
          {nameField('firstName', setFirstName)}
          {nameField('lastName', setLastName)}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
});
