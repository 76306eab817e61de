import { useEffect, useEffectEvent, useState } from 'react';
import {
  cancelAnimation,
  Easing,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** Starts an animation towards `target` and reports its end. */
type Drive = (target: 0 | 1, finished: (completed: boolean | undefined) => void) => number;

const timed =
  (duration: number): Drive =>
  (target, finished) => {
    'worklet';
    return withTiming(target, { duration, easing: Easing.inOut(Easing.ease) }, finished);
  };

type Options = {
  visible: boolean;
  /** Called once for each close, when the sheet has left the screen. */
  onClosed?: () => void;
  /** Motions of the sheet itself; by default 250 ms each way. */
  open?: Drive;
  close?: Drive;
  /** Milliseconds of the backdrop's fade. */
  fade?: number;
};

export type SheetMotion = {
  /** Draw the sheet while this is set. */
  shown: boolean;
  /** 0 the sheet lies below the screen, 1 it stands in its place. */
  position: SharedValue<number>;
  /** 0 no backdrop, 1 full backdrop. */
  backdrop: SharedValue<number>;
};

/**
 * The motion of every sheet: in when `visible` is set, out when it is cleared. Either way can be
 * interrupted: the sheet then turns round where it is, and only a close that ran to its end counts.
 */
export function useSheetMotion(options: Options): SheetMotion {
  const { visible, open = timed(250), close = timed(250), fade = 200 } = options;
  const [shown, setShown] = useState(visible);
  const position = useSharedValue(0);
  const backdrop = useSharedValue(0);

  if (visible && !shown) setShown(true);

  const closed = useEffectEvent(() => {
    if (visible) return;
    setShown(false);
    options.onClosed?.();
  });
  const leave = useEffectEvent(() => {
    backdrop.set(withTiming(0, { duration: fade }));
    position.set(
      close(0, completed => {
        'worklet';
        if (completed) scheduleOnRN(closed);
      }),
    );
  });
  const enter = useEffectEvent(() => {
    backdrop.set(withTiming(1, { duration: fade }));
    position.set(open(1, () => {}));
  });

  useEffect(() => {
    if (visible) enter();
    else if (shown) leave();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- only `visible` starts a motion
  }, [visible]);

  useEffect(
    () => () => {
      cancelAnimation(position);
      cancelAnimation(backdrop);
    },
    [position, backdrop],
  );

  return { shown, position, backdrop };
}
