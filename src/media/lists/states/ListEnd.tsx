/*
 * Renders what follows the last row, depending on two flags. While a page loads it shows a
 * progress row, with either the animation or the caller's text; at the end of the list it shows a
 * note between two short lines. In between it renders nothing.
 */
import { StyleSheet, View } from 'react-native';
import loadMore from '@/assets/animations/load-more.json';
import { Animation } from '@/device/Animation';
import { useTranslation } from '@/localisation/i18n';
import { WaveLoading } from '@/media/animations/WaveLoading';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

export type ListEndTexts = {
  noMoreText?: string;
  /** Replaces the animation while the next page loads. */
  loadingMoreText?: string;
};

type Props = ListEndTexts & { loadingMore: boolean; noMore: boolean };

/** Footer of a paged list: loading indicator for the next page, or a note at the end of the list. */
export function ListEnd({ loadingMore, noMore, noMoreText, loadingMoreText }: Props) {
  const { t } = useTranslation();
  const line = [styles.line, { backgroundColor: useTheme().text.textColorPrimary }];
  // Loading takes precedence if both flags are set. The text is compared with `undefined`, so even
  // an empty string replaces the animation.
  if (loadingMore) {
    return (
      <View style={styles.row} accessibilityRole="progressbar">
        {loadingMoreText === undefined ? (
          <Animation animation={loadMore} width={100} height={80} />
        ) : (
          <>
            <ThemeAppText>{loadingMoreText}</ThemeAppText>
            <WaveLoading size={20} />
          </>
        )}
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

/**
 * The fixed height crops the 80 point animation to 38, so the footer is as tall while loading as
 * at the end.
 */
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
