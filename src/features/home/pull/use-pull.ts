import { useState } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import Animated, {
  cancelAnimation,
  Easing,
  scrollTo,
  useAnimatedReaction,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useSharedValue,
  withRepeat,
  withSpring,
  withTiming,
  type ScrollEvent,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { drawerGesture } from '../drawer/main-drawer';
import { MAX_PULL, PULL_FACTOR, REFRESH_TRIGGER, stageOf, type PullStage } from './stages';

/** A pull starts after this many points, so that a shaky tap on a button is not cancelled. */
const SLOP = 6;
/** Beyond this scroll offset, a drag scrolls instead of pulling. */
const TOP_TOLERANCE = 10;
/** Shorter distances count as not pulled. */
const REST_TOLERANCE = 1;

/** Spring back to the top after a short pull or a refresh. */
const RETURN_SPRING = { stiffness: 240, damping: 28, mass: 1, overshootClamping: true };
/** Spring to the refresh position, and back to the top after the longest pull. */
const SETTLE_SPRING = { damping: 20, stiffness: 90, mass: 1 };

type Options = {
  onRefresh: () => Promise<unknown>;
  onOpenGameList: () => void;
  scrollY: SharedValue<number>;
};

/** Gesture that pulls the content down. On release it refreshes, opens the game list or springs back. */
export function usePull({ onRefresh, onOpenGameList, scrollY }: Options) {
  const scroller = useAnimatedRef<Animated.ScrollView>();
  const [stage, setStage] = useState<PullStage>('pullingRefresh');
  /** Distance that the content is pulled down. */
  const transY = useSharedValue(0);
  const startY = useSharedValue(0);
  /** Finger position at which the pull started. */
  const fingerY = useSharedValue(0);
  /** Whether a finger is pulling the content. */
  const isHeld = useSharedValue(false);
  const isRefreshing = useSharedValue(false);
  const rotateVal = useSharedValue(0);

  const refresh = async () => {
    await onRefresh().catch(() => {});
    isRefreshing.set(false);
    transY.set(withSpring(0, RETURN_SPRING));
  };

  const scroll = Gesture.Native();
  const pull = Gesture.Pan()
    .maxPointers(1)
    .activeOffsetY([-1000, SLOP])
    .simultaneousWithExternalGesture(scroll)
    .requireExternalGestureToFail(drawerGesture)
    .onBegin(({ absoluteY }) => {
      fingerY.set(absoluteY);
    })
    .onStart(() => {
      if (isRefreshing.get()) return;
      cancelAnimation(transY);
      startY.set(transY.get());
      isHeld.set(true);
    })
    .onUpdate(({ absoluteY }) => {
      if (!isHeld.get()) return;
      if (scrollY.get() > TOP_TOLERANCE && transY.get() < REST_TOLERANCE) {
        // starts the pull without a jump once the content has reached its top
        fingerY.set(absoluteY);
        startY.set(0);
        return;
      }
      const pulled = startY.get() + (absoluteY - fingerY.get()) * PULL_FACTOR;
      transY.set(Math.min(Math.max(pulled, 0), MAX_PULL));
    })
    .onEnd((_, completed) => {
      if (!isHeld.get()) return;
      isHeld.set(false);
      const outcome = completed ? stageOf(transY.get()) : 'pullingRefresh';
      if (outcome === 'releaseToOpen') {
        transY.set(withSpring(0, SETTLE_SPRING));
        scheduleOnRN(onOpenGameList);
      } else if (outcome === 'releaseRefresh') {
        isRefreshing.set(true);
        transY.set(withSpring(REFRESH_TRIGGER, SETTLE_SPRING));
        scheduleOnRN(refresh);
      } else {
        transY.set(withSpring(0, RETURN_SPRING));
      }
    });

  const follow = ({ contentOffset }: ScrollEvent) => {
    'worklet';
    const isPulled = isHeld.get() && transY.get() >= REST_TOLERANCE;
    // keeps the content from scrolling while the finger moves back up
    if (isPulled) scrollTo(scroller, 0, scrollY.get(), false);
    else scrollY.set(contentOffset.y);
  };
  const onScroll = useAnimatedScrollHandler({
    onScroll: follow,
    onBeginDrag: follow,
    onEndDrag: follow,
    onMomentumBegin: follow,
    onMomentumEnd: follow,
  });

  useAnimatedReaction(
    () => isRefreshing.get(),
    (now, before) => {
      if (now === (before ?? false)) return;
      rotateVal.set(0);
      if (now) {
        rotateVal.set(withRepeat(withTiming(360, { duration: 1000, easing: Easing.linear }), -1));
      }
    },
  );
  useAnimatedReaction(
    () => {
      if (isRefreshing.get()) return 'refreshing';
      return isHeld.get() ? stageOf(transY.get()) : 'pullingRefresh';
    },
    (now, before) => {
      if (before && now !== before) scheduleOnRN(setStage, now);
    },
  );

  return { scroller, scroll, pull, onScroll, stage, transY, isRefreshing, rotateVal };
}
