import { useEffect } from 'react';
import type { ScrollView } from 'react-native';
import { useAnimatedRef, useScrollOffset, type SharedValue } from 'react-native-reanimated';

/** Ref for the scroll view of a list. While it is mounted, `scrollY` is set to its offset on the UI thread. */
export function useScroller(scrollY: SharedValue<number>, isMounted: boolean) {
  const scroller = useAnimatedRef<ScrollView>();
  useScrollOffset(isMounted ? scroller : null, scrollY);

  // a new scroll view starts at the top
  useEffect(() => {
    if (isMounted) scrollY.set(0);
  }, [isMounted, scrollY]);

  return scroller;
}

/** Scroll view props that all paged lists share. */
export const SCROLLING = {
  scrollEventThrottle: 16,
  bounces: false,
  overScrollMode: 'never',
  directionalLockEnabled: true,
} as const;

/** Shows new rows at the top after a refresh, instead of keeping the scroll position on the old first row. */
export const STAY_AT_TOP = { disabled: true };
