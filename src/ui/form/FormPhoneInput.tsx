import { loadAreaCodes } from '@/ui/inputs/area-codes';
import { PhoneField, type PhoneFieldProps } from '@/ui/inputs/PhoneField';
import { useTextControl, type FormControlProps } from './form-context';

type Props = FormControlProps & Omit<PhoneFieldProps, 'value'> & { firstCode?: number };

export function FormPhoneInput({ name, error, onChangeText, firstCode = 86, ...props }: Props) {
  const { field, write, setValue } = useTextControl({ name, error });
  return (
    <PhoneField
      {...field}
      {...props}
      firstCode={firstCode}
      loadCodes={loadAreaCodes}
      onChangeText={phone => {
        write(phone);
        onChangeText?.(phone);
      }}
      onClear={() => setValue('')}
    />
  );
}
