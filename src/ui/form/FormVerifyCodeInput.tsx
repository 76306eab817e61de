/*
 * Connects a form field to a code input that takes its value as `code` and reports typing through
 * `setCode`. Typed codes are validated at once, whereas clearing only stores an empty text.
 */
import { VerifyCodeInput, type VerifyCodeInputProps } from '@/ui/inputs/VerifyCodeInput';
import { useTextControl, type FormControlProps } from './form-context';

type Props = FormControlProps &
  VerifyCodeInputProps & {
    onChangeText?: (code: string) => void;
  };

export function FormVerifyCodeInput({ name, error, onChangeText, ...props }: Props) {
  const { field, write, setValue } = useTextControl({ name, error });
  const { value: code, ...rest } = field;
  return (
    <VerifyCodeInput
      {...rest}
      {...props}
      code={code}
      setCode={typed => {
        write(typed);
        onChangeText?.(typed);
      }}
      onClear={() => setValue('')}
    />
  );
}
