import { StyleSheet, View } from 'react-native';
import { ThemeAppText } from '@/ui/theme/components';

type Props = {
  rows: readonly (readonly [label: string, value: string | number | null | undefined])[];
  /** Shown for missing values. */
  placeholder: string;
};

/** Card with labelled values, for sheets that ask for a confirmation. */
export function SummaryCard({ rows, placeholder }: Props) {
  return (
    <View style={styles.card}>
      {rows.map(([label, value]) => (
        <View key={label} style={styles.row}>
          <ThemeAppText>{label}</ThemeAppText>
          <ThemeAppText tone="secondary" style={styles.value}>
            {value || placeholder}
          </ThemeAppText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 16, gap: 12, borderRadius: 16, backgroundColor: 'rgba(255, 255, 255, 0.06)' },
  // a value that does not fit beside its label gets a line of its own
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 2 },
  value: { flexShrink: 1, marginLeft: 'auto', textAlign: 'right' },
});
