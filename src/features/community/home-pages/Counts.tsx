import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { ThemeAppText } from '@/ui/theme/components';

/** Numbers of followers and of followed users. */
export function Counts({ followers, following }: { followers: number; following: number }) {
  const { t } = useTranslation('user');
  const count = (label: string, value: number) => (
    <View style={styles.count}>
      <ThemeAppText bold fontSize={16} lineHeight={22}>
        {value}
      </ThemeAppText>
      <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
        {label}
      </ThemeAppText>
    </View>
  );
  return (
    <View style={styles.row}>
      {count(t('homepage.followers'), followers)}
      {count(t('homepage.following'), following)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 24, rowGap: 4 },
  count: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
});
