import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { useTheme } from '@/ui/theme/theme';

type Props = { title: string; value?: string | number | null };

/** Row of a detail page: label on the left, value on the right. */
export function DataItem({ title, value }: Props) {
  const { text } = useTheme();
  return (
    <View style={styles.row}>
      <AppText style={[styles.text, styles.title, { color: text.textColorPrimary }]}>
        {title}
      </AppText>
      <AppText style={[styles.text, styles.value, { color: text.textColorSecondary }]}>
        {value || '-'}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    width: '100%',
    minHeight: 20,
    paddingVertical: 4,
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 8,
  },
  text: { fontSize: 14, lineHeight: 16 },
  title: { width: 80, flexShrink: 0 },
  value: { flex: 1, minWidth: 0, textAlign: 'right' },
});
