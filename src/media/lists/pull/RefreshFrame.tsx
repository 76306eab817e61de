/*
 * Wraps a list so that dragging it down moves the content together with a status header, and
 * releasing it far enough down refreshes. `useRefreshPull` owns the shared values: `PullArea`
 * feeds it the finger's distance and the release, while the animated view and `RefreshHeader` read
 * the results.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { PullArea } from './PullArea';
import { RefreshHeader } from './RefreshHeader';
import { useRefreshPull, type Refreshable } from './use-refresh-pull';

type Props = PropsWithChildren<{
  list: Refreshable & { lastRefreshTime: number };
  scrollY: SharedValue<number>;
  /** Top padding of the list's content. */
  top?: number;
  style?: StyleProp<ViewStyle>;
}>;

/** Container that adds pull to refresh to a list. */
export function RefreshFrame({ list, scrollY, top = 0, style, children }: Props) {
  const { pullY, refreshProgress, ...pull } = useRefreshPull(list);
  // The header is a child of the moved view, so one translation shifts it and the rows together.
  const moved = useAnimatedStyle(() => ({ transform: [{ translateY: pullY.get() }] }));
  return (
    <PullArea scrollY={scrollY} {...pull} style={[styles.frame, style]}>
      <Animated.View style={[styles.fill, moved]}>
        {children}
        <RefreshHeader
          status={list.status}
          lastRefreshTime={list.lastRefreshTime}
          pullY={pullY}
          refreshProgress={refreshProgress}
          top={top}
        />
      </Animated.View>
    </PullArea>
  );
}

/**
 * With `top` 0 the header rests at -60, outside the frame, where `overflow` clips it.
 */
const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  fill: { flex: 1 },
});
