import { StyleSheet, View } from 'react-native';
import { ThemeAppText } from '@/ui/theme/components';

type Pair = { label: string; value: string; bold?: boolean };

/** Two facts side by side, each below its label. */
export function Pairs({ items }: { items: readonly Pair[] }) {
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

export function Line() {
  return <View style={styles.line} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  pair: { flex: 1, gap: 2 },
  line: { height: 1, backgroundColor: 'rgba(255, 255, 255, 0.08)' },
});
