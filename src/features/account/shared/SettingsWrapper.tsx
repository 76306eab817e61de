import { Children, cloneElement, isValidElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from '@/ui/theme/theme';

/** Card of settings rows. Sets `index` and `divider` of each row; the last one has no divider. */
export function SettingsWrapper({ children }: { children: ReactNode }) {
  const { bgColorSecondary } = useTheme().bg;
  const rows = Children.toArray(children);
  return (
    <View style={[styles.card, { backgroundColor: bgColorSecondary }]}>
      {rows.map((row, index) =>
        isValidElement<{ divider?: boolean; index?: number }>(row)
          ? cloneElement(row, { divider: index < rows.length - 1, index })
          : row,
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginBottom: 16, paddingHorizontal: 16, borderRadius: 16 },
});
