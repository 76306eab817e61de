/*
 * Draws the floating bar from the navigator's state and moves the pill behind the focused tab.
 * Items come from `TABS` and are matched to routes by name; one without a route stays mounted but
 * hidden, so that its width can animate when the route appears. The row reports its width through
 * `onLayout`, and `usePill` needs that before it can place the pill. `useRequestedTab` handles a
 * link whose tab joins the routes later.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { hexToRgba } from '@/core/formats/colours';
import type { TabName } from '@/core/navigation/routes';
import { system } from '@/device/system';
import { BlurViewContainer } from '@/ui/decorations/BlurViewContainer';
import { useTheme } from '@/ui/theme/theme';
import { TabbarItem } from './TabbarItem';
import { TABS } from './tabs';
import { useRequestedTab } from './use-requested-tab';
import { usePill } from './use-pill';

/**
 * Height of the glass alone. The bottom padding is added to it, so with an inset of 34 the whole
 * bar is 96 points high.
 */
export const TABBAR_HEIGHT = 62;
/** Minimum distance from the bottom, for phones without a bottom inset. */
const GAP = 12;
/** Horizontal margin of the bar. */
const MARGIN = 32;
/** Smaller margin on narrow windows, where the longest label needs the space. */
const NARROW = { width: 360, margin: 12 };
/** Distance above the bar at which the page starts to fade out. */
const FADE = 36;

/**
 * `map` returns a plain `string[]`; the cast to this tuple states that there are three colours,
 * one for each entry of `locations`.
 */
type Fade = [string, string, string];

type Props = Pick<BottomTabBarProps, 'state' | 'navigation'> & {
  /** Tab requested by a link. */
  requested?: TabName;
};

/** Tab bar floating above the pages, which continue below it. */
export function GlassTabbar({ state, navigation, requested }: Props) {
  const { routes, index } = state;
  // Index 0 is taken to be the home tab, so that route has to stay first.
  useRequestedTab(requested, {
    isAvailable: routes.some(({ name }) => name === requested),
    isAtHome: index === 0,
    // `requested` is checked for the type's sake, since the hook does not call `open` without a
    // requested tab.
    open: () => requested && navigation.navigate(requested),
  });
  const { bottom } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  // The glass is 296 points wide both in a window of 320 (margins of 12) and in one of 360
  // (margins of 32).
  const margin = width < NARROW.width ? NARROW.margin : MARGIN;
  const { bg } = useTheme();
  // Counts routes, not `TABS`, because hidden tabs end up without width. With three routes in a
  // row of 300 points, each tab gets 100 and the pill for index 1 starts at 105. This holds only
  // while the routes are in the same order as `TABS`.
  const { pillStyle, handleTabbarLayout } = usePill(index, routes.length);
  // The outer view spans the window, so `box-none` is needed to let touches beside the glass reach
  // the page below.
  return (
    <View
      style={[styles.bar, { paddingBottom: Math.max(bottom, GAP), paddingHorizontal: margin }]}
      pointerEvents="box-none"
    >
      {/* Android has no blur, so the text below the bar is faded out to keep the labels readable */}
      {system.os === 'android' && (
        <LinearGradient
          pointerEvents="none"
          colors={[0, 0.9, 1].map(alpha => hexToRgba(bg.bgColorPrimary, alpha)) as Fade}
          locations={[0, 0.5, 1]}
          style={styles.fade}
        />
      )}
      <View style={styles.glass}>
        <LinearGradient
          colors={['rgba(255,255,255,0.1)', 'rgba(255,255,255,0.05)', 'rgba(255,255,255,0.1)']}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 1 }}
          style={StyleSheet.absoluteFill}
        />
        <BlurViewContainer>
          <View accessibilityRole="tablist" style={styles.row} onLayout={handleTabbarLayout}>
            <Animated.View pointerEvents="none" style={[styles.pill, pillStyle]}>
              <LinearGradient
                colors={['rgba(255,255,255,0.2)', 'rgba(255,255,255,0.05)']}
                style={styles.shine}
              />
            </Animated.View>
            {TABS.map(({ name, label }) => (
              <TabbarItem
                key={name}
                name={name}
                label={label}
                shown={routes.some(route => route.name === name)}
                focused={routes[index]?.name === name}
                onPress={() => navigation.navigate(name)}
              />
            ))}
          </View>
        </BlurViewContainer>
        <View pointerEvents="none" style={styles.border} />
      </View>
    </View>
  );
}

/**
 * In `fade`, `top` must follow the spread, or the zero of `absoluteFill` would win. The pill has
 * no width, radius or border width here because `pillStyle` computes them as it stretches.
 */
const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  fade: { ...StyleSheet.absoluteFill, top: -FADE },
  glass: { width: '100%', height: TABBAR_HEIGHT, borderRadius: 32, overflow: 'hidden' },
  row: { height: 54, flexDirection: 'row' },
  pill: {
    position: 'absolute',
    left: 0,
    top: 0,
    height: '100%',
    overflow: 'hidden',
    borderColor: 'rgba(255,255,255,0.2)',
    ...(system.os === 'ios' && { borderTopColor: 'rgba(255,255,255,0.3)' }),
    boxShadow: '0 4px 8px rgba(0,0,0,0.3)',
  },
  shine: { flex: 1 },
  border: {
    ...StyleSheet.absoluteFill,
    borderRadius: 36,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.05)',
  },
});
