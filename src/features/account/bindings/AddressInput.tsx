import { useTranslation } from '@/localisation/i18n';
import { PhoneInput } from '@/ui/inputs/PhoneInput';
import { BINDING_BOX, BindingInput } from './BindingInput';
import type { Address, Channel } from './channels';

type Props = {
  type: Channel;
  label?: string;
  address: Address;
  /** Without it, the field is read-only. */
  onChange?: (change: Partial<Address>) => void;
};

/** Field for a phone number with its calling code, or for an e-mail address. */
export function AddressInput({ type, label, address, onChange }: Props) {
  const { t } = useTranslation('user');
  const field = {
    label,
    editable: onChange !== undefined,
    value: address.value,
    setValue: (value: string) => onChange?.({ value }),
  };
  return type === 'phone' ? (
    <PhoneInput
      {...field}
      autoComplete="tel"
      firstCode={Number(address.callingCode)}
      onChangeAreaCode={code => onChange?.({ callingCode: String(code) })}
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
