import { useTranslation } from '@/localisation/i18n';
import { PhoneInput } from '@/ui/inputs/PhoneInput';
import { BINDING_BOX, BindingInput } from './BindingInput';
import type { Address, Channel } from './channels';

type Props = {
  type: Channel;
  label?: string;
  address: Address;
  onChange: (change: Partial<Address>) => void;
  editable?: boolean;
};

/** A phone number behind its calling code, or an e-mail address. */
export function AddressInput({ type, label, address, onChange, editable }: Props) {
  const { t } = useTranslation('user');
  const field = {
    label,
    editable,
    value: address.value,
    setValue: (value: string) => onChange({ value }),
  };
  return type === 'phone' ? (
    <PhoneInput
      {...field}
      autoComplete="tel"
      onChangeAreaCode={code => onChange({ callingCode: String(code) })}
      style={BINDING_BOX}
    />
  ) : (
    <BindingInput
      {...field}
      keyboardType="email-address"
      autoComplete="email"
      autoCapitalize="none"
      autoCorrect={false}
      placeholder={t('login.common.emailPlaceholder')}
    />
  );
}
