import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { scheduleOnRN } from 'react-native-worklets';

/** Callback for the animation that ends last. */
export type Finished = (completed?: boolean) => void;

type Options = {
  visible: boolean;
  /** Starts the opening animation from the current position. */
  enter: () => void;
  leave: (finished: Finished) => void;
  /** Called when a closing animation has finished without being interrupted. */
  onClosed?: () => void;
  /**
   * Number of times the content was opened. `onClosed` is also called for content that was hidden again
   * before it rendered.
   */
  openCount?: number;
};

/**
 * True from the start of the opening animation to the end of the closing one. Each can interrupt the
 * other and continues from the current position.
 */
export function usePresence(options: Options) {
  const { visible, openCount = 0 } = options;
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
    if (openCount > 0) endUnseen();
  }, [openCount]);

  useEffect(() => {
    const { current } = motion;
    current.ended = false;
    return () => {
      current.ended = true;
    };
  }, []);

  return shown;
}
