import type { ComponentProps } from 'react';
import { useTranslation, type LabelKey } from '@/localisation/i18n';
import { formOf } from '@/ui/form/form-of';
import { FormInput } from '@/ui/form/FormInput';
import type { UserCertificateForm } from '../api';
import type { UpdateByField } from '../record/use-certificate';

const { FormField } = formOf<UserCertificateForm>();

type Props = Omit<ComponentProps<typeof FormInput>, 'placeholder' | 'onChangeText'> & {
  field:
    | 'name'
    | 'idCardNumber'
    | 'bankAccountNumber'
    | 'phone'
    | 'email'
    | 'residentialAddress'
    | 'nativePlace'
    | 'mailingAddress';
  label: LabelKey;
  /** Short hint next to the label. */
  hint?: LabelKey;
  required?: boolean;
  /** Also applies to an empty text, and before `required`. */
  rule?: { isValid: (text: string) => boolean; error: LabelKey };
  updateByField: UpdateByField;
};

/** Text field of the identity record. */
export function RecordField(props: Props) {
  const { field, label, hint, required, rule, updateByField, ...input } = props;
  const { t } = useTranslation('user');
  const enter = t('startingAuth.form.placeholder');
  return (
    <FormField
      name={field}
      label={t(label)}
      desc={hint && t(hint)}
      required={required}
      message={enter + t(label)}
      rules={rule && { validator: text => rule.isValid(text) || t(rule.error) }}
    >
      <FormInput
        // keyboards would correct names and numbers into known words
        autoCorrect={false}
        {...input}
        placeholder={enter}
        onChangeText={text => updateByField(field, text)}
      />
    </FormField>
  );
}

/** Allows an empty text, which `required` refuses where the field needs a value. */
export const hasLength = (least: number, most: number) => (text: string) =>
  text === '' || (text.length >= least && text.length <= most);
