import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { scheduleOnRN } from 'react-native-worklets';

/** Hand it to the animation that ends last. */
export type Finished = (completed?: boolean) => void;

type Options = {
  visible: boolean;
  /** Starts the motion in, from wherever things stand. */
  enter: () => void;
  leave: (finished: Finished) => void;
  /** Called once for each motion out that ran to its end. */
  onClosed?: () => void;
  /** Counts what is shown. Something taken away in the moment it was shown has ended too, unseen. */
  turn?: number;
};

/**
 * True from the opening to the end of the closing. Either motion can be interrupted by the other, which
 * then starts from where things stand.
 */
export function usePresence(options: Options) {
  const { visible, turn = 0 } = options;
  const [shown, setShown] = useState(visible);
  const motion = useRef({ isIn: false, ended: false });

  if (visible && !shown) setShown(true);

  const closed = useEffectEvent(() => {
    if (visible || motion.current.ended) return;
    motion.current.isIn = false;
    setShown(false);
    options.onClosed?.();
  });
  const enter = useEffectEvent(() => {
    options.enter();
    motion.current.isIn = true;
  });
  const leave = useEffectEvent(() => {
    options.leave(completed => {
      'worklet';
      if (completed) scheduleOnRN(closed);
    });
  });

  useEffect(() => {
    if (visible) enter();
    else if (motion.current.isIn) leave();
  }, [visible]);

  const endUnseen = useEffectEvent(() => {
    if (!visible && !motion.current.isIn) options.onClosed?.();
  });
  useEffect(() => {
    if (turn > 0) endUnseen();
  }, [turn]);

  useEffect(() => {
    const { current } = motion;
    current.ended = false;
    return () => {
      current.ended = true;
    };
  }, []);

  return shown;
}
