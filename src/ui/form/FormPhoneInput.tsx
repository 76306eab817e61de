/*
 * Binds a phone input to a form field. Typed text is stored and validated by `write` before the
 * caller's `onChangeText` runs, so that handler already finds the new number in the form.
 */
import { loadAreaCodes, type AreaCode } from '@/ui/inputs/area-codes';
import { PhoneField, type PhoneFieldProps } from '@/ui/inputs/PhoneField';
import { useTextControl, type FormControlProps } from './form-context';

type Props = FormControlProps &
  Omit<PhoneFieldProps, 'value'> & {
    firstCode?: number;
    /** Loads the selectable calling codes. Default: all. */
    loadCodes?: () => Promise<readonly AreaCode[]>;
  };

export function FormPhoneInput(props: Props) {
  const { name, error, onChangeText, firstCode = 86, loadCodes = loadAreaCodes, ...rest } = props;
  // `setValue` skips validation, so `onClear` itself adds no error to a required field.
  const { field, write, setValue } = useTextControl({ name, error });
  return (
    <PhoneField
      {...field}
      {...rest}
      firstCode={firstCode}
      loadCodes={loadCodes}
      onChangeText={phone => {
        write(phone);
        onChangeText?.(phone);
      }}
      onClear={() => setValue('')}
    />
  );
}
