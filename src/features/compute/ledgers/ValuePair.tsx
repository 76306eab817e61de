import { StyleSheet, View } from 'react-native';
import { ThemeAppText } from '@/ui/theme/components';

type Value = { label: string; value: string; bold?: boolean };

/** Two values side by side, each below its label. */
export function ValuePair({ items }: { items: readonly [Value, Value] }) {
  return (
    <View style={styles.row}>
      {items.map(({ label, value, bold }) => (
        <View key={label} style={styles.pair}>
          <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
            {label}
          </ThemeAppText>
          <ThemeAppText lineHeight={20} bold={bold} numberOfLines={1}>
            {value}
          </ThemeAppText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  pair: { flex: 1, gap: 2 },
});
