import { TextField, type TextFieldProps } from '@/ui/inputs/TextField';
import { useTheme } from '@/ui/theme/theme';
import { useTextControl, type FormControlProps } from './form-context';

type Props = FormControlProps &
  Omit<TextFieldProps, 'value'> & {
    /** Applied to every typed text before it is stored. */
    formatter?: (text: string) => string;
    /** Border colour while there is no error. */
    borderColor?: string;
  };

export function FormInput({ name, error, formatter, onChangeText, ...props }: Props) {
  const { field, write } = useTextControl({ name, error });
  const { bg } = useTheme();
  return (
    <TextField
      borderColor={bg.bgColorTertiary}
      {...field}
      {...props}
      onChangeText={typed => {
        const text = formatter ? formatter(typed) : typed;
        write(text);
        onChangeText?.(text);
      }}
    />
  );
}
