import { StyleSheet, View } from 'react-native';
import { toPlainDecimal, type Amount } from '@/core/formats/numbers';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

/** Formats an amount with all its decimals; "-" if it is missing. */
export const formatLedgerAmount = (amount: Amount) =>
  amount === null || amount === undefined ? '-' : toPlainDecimal(amount);

/** Covers the old entries while new filters load. */
export const LOADING_BACKDROP = 'rgba(0, 0, 0, 0.7)';

/** Shown in place of the entries of an empty ledger. */
export function NoEntries({ text }: { text: string }) {
  return (
    <>
      <SvgIcon name="empty" size={100} />
      <ThemeAppText tone="secondary">{text}</ThemeAppText>
    </>
  );
}

type Props = {
  change: Amount;
  rows: readonly (readonly [label: string, value: string | number])[];
};

/** Ledger entry with the changed amount and its details. */
export function LedgerCard({ change, rows }: Props) {
  const { bg, primary, text } = useTheme();
  const amount = formatLedgerAmount(change);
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
          <ThemeAppText fontSize={13} numberOfLines={1} style={styles.value}>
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
