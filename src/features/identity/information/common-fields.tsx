import { useTranslation } from '@/localisation/i18n';
import { formOf } from '@/ui/form/form-of';
import { FormInput } from '@/ui/form/FormInput';
import { FormSelect } from '@/ui/form/FormSelect';
import type { UserCertificateForm } from '../api';
import { GENDER_LIST } from '../record/lists';
import type { UpdateByField } from '../record/use-certificate';

const { FormField } = formOf<UserCertificateForm>();

type Props = { updateByField: UpdateByField };

export function GenderField({ updateByField }: Props) {
  const { t } = useTranslation('user');
  const label = t('startingAuth.form.gender');
  return (
    <FormField
      name="gender"
      label={label}
      required
      message={t('startingAuth.form.selectPlaceholder') + label}
    >
      <FormSelect
        placeholder={t('startingAuth.form.genderSelectTitle')}
        options={GENDER_LIST.map(({ value, label }) => ({ key: value, name: t(label) }))}
        onSelect={({ key }) => updateByField('gender', key as 0 | 1)}
      />
    </FormField>
  );
}

const SHORTEST_ADDRESS = 5;

export function AddressField({ updateByField }: Props) {
  const { t } = useTranslation('user');
  const [label, enter] = [t('startingAuth.form.address'), t('startingAuth.form.placeholder')];
  return (
    <FormField
      name="residentialAddress"
      label={label}
      required
      message={enter + label}
      rules={{
        // an empty one has its own message
        validator: address =>
          address === '' ||
          address.length >= SHORTEST_ADDRESS ||
          t('startingAuth.tips.addressLength'),
      }}
    >
      <FormInput
        placeholder={enter}
        autoCorrect={false}
        maxLength={200}
        onChangeText={address => updateByField('residentialAddress', address)}
      />
    </FormField>
  );
}
