import { View } from 'react-native';
import { useTheme } from '@/ui/theme/theme';
import { FieldLabel } from './FieldLabel';
import { TextField, type TextFieldProps } from './TextField';

export type InputProps = Omit<TextFieldProps, 'onChangeText'> & {
  label?: string;
  setValue: (text: string) => void;
};

/** Labelled text field of the login screens. `style` applies to the box. */
export function Input({ label, setValue, placeholder = '请输入', style, ...field }: InputProps) {
  const { text } = useTheme();
  return (
    <View>
      <FieldLabel>{label}</FieldLabel>
      <TextField
        accessibilityLabel={label}
        placeholder={placeholder}
        placeholderTextColor={text.textColorSecondary}
        hiddenEyeWidth={16}
        {...field}
        onChangeText={setValue}
        style={[{ borderRadius: 20, marginBottom: 16 }, style]}
      />
    </View>
  );
}
