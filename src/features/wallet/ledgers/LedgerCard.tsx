import { StyleSheet, View } from 'react-native';
import { toPlainDecimal, type Amount } from '@/core/formats/numbers';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

/** With the decimals that a ledger keeps; "-" for an amount that the server lacks. */
export const inLedger = (amount: Amount) =>
  amount === null || amount === undefined ? '-' : toPlainDecimal(amount);

/** Over the old entries while those of other filters are on their way. */
export const COVER = 'rgba(0, 0, 0, 0.7)';

type Props = {
  change: Amount;
  rows: readonly (readonly [label: string, value: string | number])[];
};

/** One entry of a ledger: what changed, and what it says of it. */
export function LedgerCard({ change, rows }: Props) {
  const { bg, primary, text } = useTheme();
  const amount = inLedger(change);
  return (
    <View style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
      <ThemeAppText fontSize={16} bold color={Number(amount) > 0 ? primary : text.textColorPrimary}>
        {amount}
      </ThemeAppText>
      {rows.map(([label, value]) => (
        <View key={label} style={styles.row}>
          <ThemeAppText fontSize={13} tone="secondary" style={styles.label}>
            {label}
          </ThemeAppText>
          <ThemeAppText fontSize={13} numberOfLines={2} style={styles.value}>
            {value}
          </ThemeAppText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 16, gap: 8, borderRadius: 16 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  label: { flexShrink: 0 },
  value: { flexShrink: 1, textAlign: 'right' },
});
