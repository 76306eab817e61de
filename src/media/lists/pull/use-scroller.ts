import { useEffect } from 'react';
import type { ScrollView } from 'react-native';
import { useAnimatedRef, useScrollOffset, type SharedValue } from 'react-native-reanimated';

/** The scroll view of a list, while it is there. `scrollY` follows it on the animation side. */
export function useScroller(scrollY: SharedValue<number>, isThere: boolean) {
  const scroller = useAnimatedRef<ScrollView>();
  useScrollOffset(isThere ? scroller : null, scrollY);

  // a list that is rebuilt begins at its top
  useEffect(() => {
    if (isThere) scrollY.set(0);
  }, [isThere, scrollY]);

  return scroller;
}

/** How every paged list scrolls. */
export const SCROLLING = {
  scrollEventThrottle: 16,
  bounces: false,
  overScrollMode: 'never',
  directionalLockEnabled: true,
} as const;

/** What a refresh brings stands at the top: the list shows it, and not its old first row. */
export const STAY_AT_TOP = { disabled: true };
