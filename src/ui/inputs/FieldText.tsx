import { StyleSheet } from 'react-native';
import { AppTextInput, type AppTextInputProps } from '@/ui/AppText';
import { useTheme } from '@/ui/theme/theme';

/** The part of a field that is typed in. Without a label the placeholder names it. */
export function FieldText({ accessibilityLabel, style, onChangeText, ...rest }: AppTextInputProps) {
  const { theme, text, primary } = useTheme();
  return (
    <AppTextInput
      placeholderTextColor={theme.textColorLight}
      selectionColor={primary}
      cursorColor={primary}
      underlineColorAndroid="transparent"
      {...rest}
      // an address is often pasted with a blank at its end
      onChangeText={text =>
        onChangeText?.(rest.keyboardType === 'email-address' ? text.trim() : text)
      }
      accessibilityLabel={accessibilityLabel || rest.placeholder}
      style={[styles.text, { color: text.textColorPrimary }, style]}
    />
  );
}

const styles = StyleSheet.create({
  text: {
    flex: 1,
    minWidth: 0,
    height: 40,
    padding: 0,
    fontSize: 14,
    // a browser would cut a long text in the middle of a letter
    ...{ textOverflow: 'ellipsis' },
  },
});
