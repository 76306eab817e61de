import { TextField, type TextFieldProps } from '@/ui/inputs/TextField';
import { useTheme } from '@/ui/theme/theme';
import { asText, useFormControl, type FormControlProps } from './form-context';

type Props = FormControlProps &
  TextFieldProps & {
    /** Applied to every typed text before it is stored. */
    formatter?: (text: string) => string;
    /** While there is no error. */
    borderColor?: string;
  };

export function FormInput({ name, error, formatter, onChangeText, ...field }: Props) {
  const control = useFormControl({ name, error });
  const { bg } = useTheme();
  return (
    <TextField
      accessibilityLabel={control.label ?? field.placeholder}
      borderColor={bg.bgColorTertiary}
      {...field}
      value={asText(control.value)}
      error={control.error}
      onChangeText={typed => {
        const text = formatter ? formatter(typed) : typed;
        control.write(text);
        onChangeText?.(text);
      }}
    />
  );
}
