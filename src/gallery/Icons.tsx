/*
 * Draws a sheet with a cell for each key of `ICONS`, so a newly added icon appears here without a
 * change.
 */
import { StyleSheet, View } from 'react-native';
import { ICONS } from '@/ui/icons/icons';
import { SvgIcon, type IconName } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';

/** All icons, enlarged and in the sizes of rows and bars. */
export function Icons() {
  // `Object.keys` is typed as plain strings, hence the cast to the names that `SvgIcon` accepts.
  return (
    <View style={styles.sheet}>
      {(Object.keys(ICONS) as IconName[]).map(name => (
        <View key={name} style={styles.icon}>
          <SvgIcon name={name} size={48} />
          <View style={styles.sizes}>
            <SvgIcon name={name} size={16} />
            <SvgIcon name={name} size={20} color={COLORS.primary} />
          </View>
          <ThemeAppText fontSize={10} tone="secondary" numberOfLines={1}>
            {name}
          </ThemeAppText>
        </View>
      ))}
    </View>
  );
}

/**
 * Five cells of 20% fill a row exactly. Only the row gap is set, since a column gap would push the
 * fifth cell to the next line.
 */
const styles = StyleSheet.create({
  sheet: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 20 },
  icon: { width: '20%', alignItems: 'center', gap: 8 },
  sizes: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
