import { View } from 'react-native';
import { isSingapore } from '@/core/environments';
import { useTranslation } from '@/localisation/i18n';
import { areaCode, loadAreaCodes, type AreaCode } from './area-codes';
import { FieldLabel } from './FieldLabel';
import { PhoneField, type PhoneFieldProps } from './PhoneField';

type Props = Omit<PhoneFieldProps, 'value' | 'onChangeText'> & {
  label?: string;
  value: string;
  setValue: (phone: string) => void;
  /** Initial calling code. Default: that of the edition. */
  firstCode?: number;
};

/** Initial and selectable calling codes of this edition of the app. */
export const EDITION_CODES = isSingapore
  ? { firstCode: 65, loadCodes: async (): Promise<AreaCode[]> => [areaCode(65, 'Singapore')] }
  : { firstCode: 86, loadCodes: () => loadAreaCodes(({ key }) => key === 86) };

/** Phone field of the login and account screens. `style` applies to the box. */
export function PhoneInput({ label, placeholder, setValue, style, firstCode, ...field }: Props) {
  const { t } = useTranslation('login');
  return (
    <View>
      <FieldLabel>{label}</FieldLabel>
      <PhoneField
        accessibilityLabel={label}
        placeholder={placeholder ?? t('placeholder.phone')}
        {...field}
        {...EDITION_CODES}
        {...(firstCode && { firstCode })}
        onChangeText={setValue}
        onClear={() => setValue('')}
        style={[{ borderRadius: 4, marginBottom: 16 }, style]}
      />
    </View>
  );
}
