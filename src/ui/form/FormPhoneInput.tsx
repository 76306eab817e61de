import { loadAreaCodes } from '@/ui/inputs/area-codes';
import { PhoneField, type PhoneFieldProps } from '@/ui/inputs/PhoneField';
import { asText, useFormControl, type FormControlProps } from './form-context';

type Props = FormControlProps & PhoneFieldProps & { firstCode?: number };

export function FormPhoneInput({ name, error, onChangeText, firstCode = 86, ...field }: Props) {
  const control = useFormControl({ name, error });
  return (
    <PhoneField
      accessibilityLabel={control.label ?? field.placeholder}
      {...field}
      firstCode={firstCode}
      loadCodes={loadAreaCodes}
      value={asText(control.value)}
      error={control.error}
      onChangeText={phone => {
        control.write(phone);
        onChangeText?.(phone);
      }}
      onClear={() => control.setValue('')}
    />
  );
}
