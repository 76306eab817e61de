/*
 * Draws the strip that tells the user to pull, release or wait, with the time of the last refresh.
 * Its text changes with `status` through React, while its opacity and the rotation of the mark
 * follow shared values and need no re-render.
 */
import { StyleSheet, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  type SharedValue,
} from 'react-native-reanimated';
import { formatTimestamp } from '@/core/formats/times';
import { useTranslation } from '@/localisation/i18n';
import { ThemeAppText } from '@/ui/theme/components';
import type { RefreshStatus } from '../paging/paging';
import { RefreshMark } from './RefreshMark';

/**
 * `useRefreshPull` also settles the list at this offset after a release, so a refresh uncovers
 * exactly the header's height.
 */
export const HEADER_HEIGHT = 60;

/**
 * `satisfies` turns a status without a text into a compile error, and `as const` keeps the keys as
 * literal types.
 */
const TEXTS = {
  idle: 'home.pullable.pullingRefresh',
  pulling: 'home.pullable.pullingRefresh',
  ready: 'home.pullable.releaseRefresh',
  refreshing: 'home.pullable.refreshing',
  success: 'home.pullable.refreshSuccesully',
} as const satisfies Record<RefreshStatus, string>;

/** Width of the longest text, so that the layout doesn't shift when the text changes. */
const TEXT_WIDTH = { zh: 100, en: 128 };

type Props = {
  status: RefreshStatus;
  lastRefreshTime: number;
  pullY: SharedValue<number>;
  refreshProgress: SharedValue<number>;
  /** Top padding of the list's content. The header is hidden above it. */
  top: number;
};

/** Status of pull to refresh, which appears above the first row while the list is pulled down. */
export function RefreshHeader({ status, lastRefreshTime, pullY, refreshProgress, top }: Props) {
  const { t, language } = useTranslation('tabbar');
  // Opacity depends on the list's offset: 0 at rest, 0.5 at 5 points, 1 from 10 points on. `CLAMP`
  // stops it from rising further.
  const fade = useAnimatedStyle(() => ({
    opacity: interpolate(pullY.get(), [0, 10], [0, 1], Extrapolation.CLAMP),
  }));
  // An idle header stays mounted and is merely transparent, so it must be hidden from screen
  // readers explicitly. `pointerEvents` lets touches through to what lies beneath. The time loses
  // its seconds, as in 09:41:07 to 09:41.
  return (
    <Animated.View
      aria-hidden={status === 'idle'}
      accessibilityElementsHidden={status === 'idle'}
      importantForAccessibility={status === 'idle' ? 'no-hide-descendants' : 'auto'}
      pointerEvents="none"
      style={[styles.header, { top: top - HEADER_HEIGHT }, fade]}
    >
      <RefreshMark progress={refreshProgress} />
      <View style={[styles.texts, { minWidth: TEXT_WIDTH[language] }]}>
        <ThemeAppText>
          {t(TEXTS[status])}
          {status === 'refreshing' && '...'}
        </ThemeAppText>
        <ThemeAppText fontSize={12}>
          {t('home.pullable.lastRefresh')}:{' '}
          {formatTimestamp(lastRefreshTime, 'HH:mm:ss').slice(0, 5)}
        </ThemeAppText>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  header: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
  },
  texts: { gap: 4 },
});
