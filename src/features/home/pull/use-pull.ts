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

/** Points that a finger may wander on a button without pulling it away from under itself. */
const SLOP = 6;
/** Scrolled further than this, a drag scrolls. */
const TOP_TOLERANCE = 10;
/** Less than this counts as not pulled. */
const REST_TOLERANCE = 1;

/** Back home after a short pull or a refresh. */
const HOME = { stiffness: 240, damping: 28, mass: 1, overshootClamping: true };
/** To the place of the refresh, and back from the furthest pull. */
const SETTLE = { damping: 20, stiffness: 90, mass: 1 };

type Options = {
  onRefresh: () => Promise<unknown>;
  onOpenGameList: () => void;
  scrollY: SharedValue<number>;
};

/** Draws the content down with a finger. Let go, it refreshes, opens the game list or only springs back. */
export function usePull({ onRefresh, onOpenGameList, scrollY }: Options) {
  const scroller = useAnimatedRef<Animated.ScrollView>();
  const [stage, setStage] = useState<PullStage>('pullingRefresh');
  /** How far the content is pulled down. */
  const transY = useSharedValue(0);
  const startY = useSharedValue(0);
  /** Where on the screen the finger's way begins to count. */
  const fingerY = useSharedValue(0);
  /** A finger has hold of the content. */
  const isHeld = useSharedValue(false);
  const isRefreshing = useSharedValue(false);
  const rotateVal = useSharedValue(0);

  const refresh = async () => {
    await onRefresh().catch(() => {});
    isRefreshing.set(false);
    transY.set(withSpring(0, HOME));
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
        // the pull begins where the content reaches its top, without a jump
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
        transY.set(withSpring(0, SETTLE));
        scheduleOnRN(onOpenGameList);
      } else if (outcome === 'releaseRefresh') {
        isRefreshing.set(true);
        transY.set(withSpring(REFRESH_TRIGGER, SETTLE));
        scheduleOnRN(refresh);
      } else {
        transY.set(withSpring(0, HOME));
      }
    });

  const follow = ({ contentOffset }: ScrollEvent) => {
    'worklet';
    const isPulled = isHeld.get() && transY.get() >= REST_TOLERANCE;
    // the finger that pulls would scroll as well, on its way back up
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
