import { useEffect, useEffectEvent } from 'react';
import {
  cancelAnimation,
  Easing,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { RefreshStatus } from '../paging/paging';
import { HEADER_HEIGHT } from './RefreshHeader';

/** Let go beyond this many points, the list refreshes. */
const REFRESH_TRIGGER = 80;
/** Points of content for each point that the finger goes. */
const DAMPING = 0.5;

const SETTLE = { duration: 260, easing: Easing.out(Easing.cubic) };
const TURN = { duration: 2000, easing: Easing.linear };

export type Refreshable = {
  status: RefreshStatus;
  /** The header stays in sight. */
  held: boolean;
  /** The finger has passed the trigger, or come back. */
  pull: (beyond: boolean) => void;
  refresh: () => void;
  /** The header has gone. */
  rest: () => void;
};

/** Draws the list down with a finger, and keeps it there while it refreshes. */
export function useRefreshPull({ status, held, pull, refresh, rest }: Refreshable) {
  /** How far the list is pulled down. */
  const pullY = useSharedValue(0);
  /** Place in the animation of the header, from 0 to 1. */
  const refreshProgress = useSharedValue(0);
  const isReadyShared = useSharedValue(false);
  const isTouched = useSharedValue(false);
  const isBusy = status === 'refreshing' || status === 'success';

  const close = () => {
    'worklet';
    pullY.set(
      withTiming(0, SETTLE, finished => {
        if (!finished) return;
        cancelAnimation(refreshProgress);
        refreshProgress.set(0);
        scheduleOnRN(rest);
      }),
    );
  };

  const onPull = (distance: number) => {
    'worklet';
    isTouched.set(true);
    pullY.set(distance * DAMPING);
    if (isBusy) return;
    refreshProgress.set(Math.min(pullY.get() / REFRESH_TRIGGER, 1));
    const beyond = pullY.get() > REFRESH_TRIGGER;
    if (beyond === isReadyShared.get()) return;
    isReadyShared.set(beyond);
    scheduleOnRN(pull, beyond);
  };

  const onRelease = () => {
    'worklet';
    isTouched.set(false);
    const isRefreshing = status === 'refreshing';
    if (!isRefreshing && pullY.get() <= REFRESH_TRIGGER) {
      close();
      return;
    }
    pullY.set(withTiming(HEADER_HEIGHT, SETTLE));
    // a refresh that no finger began does not turn yet
    if (!isRefreshing || refreshProgress.get() === 0) {
      refreshProgress.set(0);
      refreshProgress.set(withRepeat(withTiming(1, TURN), -1));
    }
    if (!isRefreshing) scheduleOnRN(refresh);
  };

  const letGo = useEffectEvent(() => {
    // a finger that holds the list closes the header itself
    if (!isTouched.get()) close();
  });
  useEffect(() => {
    if (!held) letGo();
  }, [held]);

  return { pullY, refreshProgress, onPull, onRelease };
}
