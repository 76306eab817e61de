import { Text, TextInput, type TextInputProps, type TextProps } from 'react-native';

/** The platform's text without the system's font scaling. */
export function AppText(props: TextProps) {
  return <Text {...props} allowFontScaling={false} />;
}

export function AppTextInput(props: TextInputProps) {
  return <TextInput {...props} allowFontScaling={false} />;
}
