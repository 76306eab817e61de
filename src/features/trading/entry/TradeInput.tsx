import { StyleSheet, View } from 'react-native';
import { FieldText } from '@/ui/inputs/FieldText';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { useSize } from '@/ui/use-size';
import { fittingSize } from '@/ui/fitting-size';
import { filterDecimal } from './order-rules';

type Props = {
  label: string;
  value: string;
  setValue: (value: string) => void;
  placeholder: string;
  /** Unit shown after the field. */
  suffix: string;
  /** Maximum number of decimals. */
  precision: number;
};

const FONT_SIZE = 16;

/** Input for the price, quantity or total of an order. Long values get a smaller font. */
export function TradeInput({ label, value, setValue, placeholder, suffix, precision }: Props) {
  const { text } = useTheme();
  const [{ width }, measure] = useSize();
  const fontSize = value && width ? fittingSize(value, width, FONT_SIZE) : FONT_SIZE;
  return (
    <View style={styles.box}>
      <ThemeAppText fontSize={16} tone="secondary">
        {label}
      </ThemeAppText>
      <FieldText
        accessibilityLabel={label}
        placeholder={placeholder}
        placeholderTextColor={text.textColorSecondary}
        keyboardType="decimal-pad"
        value={value}
        onChangeText={typed => setValue(filterDecimal(typed, precision))}
        onLayout={measure}
        style={[styles.field, { fontSize }, value !== '' && styles.filled]}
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
  field: { height: 44, textAlign: 'right' },
  filled: { fontWeight: 'bold' },
});
