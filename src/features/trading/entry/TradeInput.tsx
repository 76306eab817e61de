import { StyleSheet, View } from 'react-native';
import { FieldText } from '@/ui/inputs/FieldText';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { filterDecimal } from './order-rules';

type Props = {
  label: string;
  value: string;
  setValue: (value: string) => void;
  placeholder: string;
  /** The unit. */
  suffix: string;
  /** Decimals that can be typed. */
  precision: number;
};

/** One figure of an order, with its name and unit. */
export function TradeInput({ label, value, setValue, placeholder, suffix, precision }: Props) {
  const { text } = useTheme();
  return (
    <View style={styles.box}>
      <ThemeAppText fontSize={16} tone="secondary">
        {label}
      </ThemeAppText>
      <FieldText
        accessibilityLabel={label}
        placeholder={placeholder}
        placeholderTextColor={text.textColorTertiary}
        keyboardType="decimal-pad"
        value={value}
        onChangeText={typed => setValue(filterDecimal(typed, precision))}
        style={[styles.field, value !== '' && styles.filled]}
      />
      <ThemeAppText bold fontSize={16}>
        {suffix}
      </ThemeAppText>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 16,
    borderRadius: 22,
    backgroundColor: 'rgba(62, 68, 83, 0.45)',
  },
  field: { height: 44, fontSize: 16, textAlign: 'right' },
  filled: { fontWeight: 'bold' },
});
