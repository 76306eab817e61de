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

/** Distance the list must be pulled to refresh on release. */
const REFRESH_TRIGGER = 80;
/** Distance that the list moves per point of finger movement. */
const DAMPING = 0.5;

const SETTLE = { duration: 260, easing: Easing.out(Easing.cubic) };
const ROTATION = { duration: 2000, easing: Easing.linear };

export type Refreshable = {
  status: RefreshStatus;
  /** Keeps the header open after the release. */
  headerOpen: boolean;
  /** Called when the pull crosses the distance for a refresh, in either direction. */
  pull: (beyond: boolean) => void;
  refresh: () => void;
  /** Called when the header has closed. */
  headerClosed: () => void;
};

/** Moves the list down with the finger, and keeps its header open during a refresh. */
export function useRefreshPull({ status, headerOpen, pull, refresh, headerClosed }: Refreshable) {
  /** Distance that the list is moved down. */
  const pullY = useSharedValue(0);
  /** Rotation of the progress indicator, from 0 to 1. */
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
        scheduleOnRN(headerClosed);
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
    // during a refresh that code has started, the indicator isn't rotating yet
    if (!isRefreshing || refreshProgress.get() === 0) {
      refreshProgress.set(0);
      refreshProgress.set(withRepeat(withTiming(1, ROTATION), -1));
    }
    if (!isRefreshing) scheduleOnRN(refresh);
  };

  const closeHeader = useEffectEvent(() => {
    // while the list is being pulled, the header closes on release
    if (!isTouched.get()) close();
  });
  useEffect(() => {
    if (!headerOpen) closeHeader();
  }, [headerOpen]);

  return { pullY, refreshProgress, onPull, onRelease };
}
