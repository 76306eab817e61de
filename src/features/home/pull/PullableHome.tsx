/*
 * Connects the gestures and shared values of `usePull` to the views. The outer detector handles
 * the pull, and its view is shifted by `transY`; the inner one exposes the native scrolling, which
 * the pull may run alongside. The tip lies inside the shifted view, so it slides into the frame
 * together with the content.
 */
import { useRef, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  type SharedValue,
} from 'react-native-reanimated';
import { usePreventBrowserPull } from '@/device/prevent-browser-pull';
import { PullTip } from './PullTip';
import { usePull } from './use-pull';

type Props = PropsWithChildren<{
  /** The content stays pulled down until this promise settles. */
  onRefresh: () => Promise<unknown>;
  /**
   * Called on release, while the content is springing back to the top.
   */
  onOpenGameList: () => void;
  /** Updated with the scroll offset. */
  scrollY?: SharedValue<number>;
}>;

/** Scroll view of the home tab. A pull refreshes the content, a longer one opens the game list. */
export function PullableHome({ children, scrollY, ...actions }: Props) {
  const frame = useRef<View>(null);
  usePreventBrowserPull(frame);
  // Hooks cannot be called conditionally, so this value is created even when the parent passes its
  // own `scrollY`.
  const ownScrollY = useSharedValue(0);
  // The rest object holds `stage`, `transY`, `isRefreshing` and `rotateVal`, which are the props
  // of `PullTip`. Anything else that `usePull` returns must be picked out here, or it is passed to
  // the tip as well.
  const { scroller, scroll, pull, onScroll, ...tip } = usePull({
    ...actions,
    scrollY: scrollY ?? ownScrollY,
  });
  const { transY } = tip;
  const moved = useAnimatedStyle(() => ({ transform: [{ translateY: transY.get() }] }));
  return (
    <View ref={frame} style={styles.frame}>
      <GestureDetector gesture={pull}>
        <Animated.View style={[styles.fill, moved]}>
          <PullTip {...tip} />
          <GestureDetector gesture={scroll}>
            <Animated.ScrollView
              ref={scroller}
              style={styles.fill}
              contentContainerStyle={styles.content}
              bounces={false}
              overScrollMode="never"
              showsVerticalScrollIndicator={false}
              scrollEnabled={tip.stage !== 'refreshing'}
              scrollEventThrottle={16}
              onScroll={onScroll}
            >
              {children}
            </Animated.ScrollView>
          </GestureDetector>
        </Animated.View>
      </GestureDetector>
    </View>
  );
}

/**
 * The clipping of the frame hides the tip at rest, when it lies above the top edge.
 */
const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  fill: { flex: 1 },
  content: { flexGrow: 1 },
});
