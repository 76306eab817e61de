import { StyleSheet, View } from 'react-native';
import loadMore from '@/assets/animations/load-more.json';
import { Animation } from '@/device/Animation';
import { useTranslation } from '@/localisation/i18n';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

type Props = { loadingMore: boolean; noMore: boolean; noMoreText?: string };

/** Under the last row: the next page is on its way, or there is none. */
export function ListEnd({ loadingMore, noMore, noMoreText }: Props) {
  const { t } = useTranslation();
  const line = [styles.line, { backgroundColor: useTheme().text.textColorPrimary }];
  if (loadingMore) {
    return (
      <View style={styles.row} accessibilityRole="progressbar">
        <Animation animation={loadMore} width={100} height={80} />
      </View>
    );
  }
  if (!noMore) return null;
  return (
    <View style={styles.row}>
      <View style={line} />
      <ThemeAppText>{noMoreText ?? t('empty.noMore')}</ThemeAppText>
      <View style={line} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 38,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    overflow: 'hidden',
  },
  line: { width: 20, height: 1 },
});
