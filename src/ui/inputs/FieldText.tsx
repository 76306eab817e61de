import { StyleSheet } from 'react-native';
import { browserStyle } from '@/device/browser-style';
import { AppTextInput, type AppTextInputProps } from '@/ui/AppText';
import { useTheme } from '@/ui/theme/theme';

/** Text input of a field. Without a label, the placeholder is its accessible name. */
export function FieldText({ accessibilityLabel, style, onChangeText, ...rest }: AppTextInputProps) {
  const { theme, text, primary } = useTheme();
  return (
    <AppTextInput
      placeholderTextColor={theme.textColorLight}
      selectionColor={primary}
      cursorColor={primary}
      underlineColorAndroid="transparent"
      {...rest}
      // pasted addresses often end with a space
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
    // browsers would cut off long text in the middle of a letter
    ...browserStyle({ textOverflow: 'ellipsis' }),
  },
});
