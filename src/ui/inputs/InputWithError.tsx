import { StyleSheet, View } from 'react-native';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { FieldLabel } from './FieldLabel';
import type { InputProps } from './Input';
import { TextField } from './TextField';

type Props = InputProps & { error?: string };

/** Labelled text field with an error text below. `style` applies to the whole component. */
export function InputWithError(props: Props) {
  const { label, setValue, error, placeholder = '请输入', style, ...field } = props;
  const { theme, text } = useTheme();
  return (
    <View style={style}>
      <FieldLabel color={text.textColorSecondary}>{label}</FieldLabel>
      <TextField
        accessibilityLabel={label}
        placeholder={placeholder}
        {...field}
        onChangeText={setValue}
        error={Boolean(error)}
        style={{ marginBottom: error ? 4 : 16 }}
      />
      {error ? (
        <ThemeAppText
          accessibilityRole="alert"
          fontSize={12}
          color={theme.highColor}
          style={styles.error}
        >
          {error}
        </ThemeAppText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ error: { marginLeft: 12, marginBottom: 12 } });
