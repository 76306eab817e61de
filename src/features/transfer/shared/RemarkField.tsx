import { StyleSheet } from 'react-native';
import { AppTextInput, type AppTextInputProps } from '@/ui/AppText';
import { useTheme } from '@/ui/theme/theme';

/** Multi-line field for a short explanation. */
export function RemarkField({ style, ...input }: AppTextInputProps) {
  const { theme, bg, text } = useTheme();
  return (
    <AppTextInput
      multiline
      maxLength={40}
      placeholderTextColor={theme.textColorLight}
      {...input}
      style={[
        styles.field,
        { color: text.textColorPrimary, backgroundColor: bg.bgColorTertiary },
        style,
      ]}
    />
  );
}

const styles = StyleSheet.create({
  field: { padding: 12, borderRadius: 12, textAlignVertical: 'top' },
});
