import type { Ref } from 'react';
import { StyleSheet, Text, TextInput, type TextInputProps, type TextProps } from 'react-native';

/** The platform's text without the system's font scaling. */
export function AppText(props: TextProps) {
  return <Text {...props} allowFontScaling={false} />;
}

export type AppTextInputProps = TextInputProps & { ref?: Ref<TextInput> };

export function AppTextInput({ style, ...rest }: AppTextInputProps) {
  return <TextInput {...rest} style={[styles.input, style]} allowFontScaling={false} />;
}

const styles = StyleSheet.create({
  // the caret shows where typing goes, in place of the browser's frame
  input: { outlineStyle: 'solid', outlineWidth: 0 },
});
