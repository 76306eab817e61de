import { StyleSheet, View } from 'react-native';
import { ThemeAppText } from '@/ui/theme/components';

type Props = { label: string; value?: string | number | null; fontSize?: number; bold?: boolean };

/** Label on the left, value on the right. Long values wrap. */
export function TextRow({ label, value, fontSize = 14, bold }: Props) {
  return (
    <View style={styles.row}>
      <ThemeAppText fontSize={fontSize} lineHeight={fontSize + 6} tone="secondary">
        {label}
      </ThemeAppText>
      <ThemeAppText bold={bold} fontSize={fontSize} lineHeight={fontSize + 6} style={styles.value}>
        {value}
      </ThemeAppText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 40 },
  value: { flex: 1, textAlign: 'right' },
});
