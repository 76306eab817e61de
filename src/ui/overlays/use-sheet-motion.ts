import {
  Easing,
  useSharedValue,
  withDelay,
  withSpring,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { usePresence, type Finished } from './use-presence';

export type Sheet = {
  /** Whether to render the sheet. */
  shown: boolean;
  /** False as soon as the closing animation starts. */
  open: boolean;
  /** 0 below the screen, 1 fully open. */
  position: SharedValue<number>;
  /** Opacity of the backdrop, from 0 to 1. */
  backdrop: SharedValue<number>;
  /** Set during the closing animation, when gestures must not move the sheet. */
  leaving: SharedValue<boolean>;
};

type Values = Pick<Sheet, 'position' | 'backdrop'>;

export type SheetMotion = {
  enter: (sheet: Values) => void;
  /** Pass `finished` to the animation that ends last. */
  leave: (sheet: Values, finished: Finished) => void;
};

const easing = Easing.inOut(Easing.ease);

const popupMotion: SheetMotion = {
  enter: ({ position, backdrop }) => {
    position.set(withSpring(1, { stiffness: 342, damping: 30.5, mass: 1 }));
    backdrop.set(withTiming(1, { duration: 200, easing }));
  },
  leave: ({ position, backdrop }, finished) => {
    position.set(withTiming(0, { duration: 250, easing }, finished));
    backdrop.set(withTiming(0, { duration: 200, easing }));
  },
};

/** For sheets that scale down the page behind them. */
export const pageMotion: SheetMotion = {
  enter: ({ position, backdrop }) => {
    position.set(withTiming(1, { duration: 300, easing }));
    backdrop.set(withTiming(1, { duration: 300, easing }));
  },
  leave: ({ position, backdrop }, finished) => {
    position.set(withTiming(0, { duration: 250, easing }));
    backdrop.set(withTiming(0, { duration: 250, easing }, finished));
  },
};

export const timedMotion = (duration: number, sequential = false): SheetMotion => {
  const step = { duration, easing };
  const wait = sequential ? duration : 0;
  return {
    enter: ({ position, backdrop }) => {
      backdrop.set(withTiming(1, step));
      position.set(withDelay(wait, withTiming(1, { duration, easing: Easing.out(Easing.exp) })));
    },
    leave: ({ position, backdrop }, finished) => {
      position.set(withTiming(0, step));
      backdrop.set(withDelay(wait, withTiming(0, step, finished)));
    },
  };
};

type Options = {
  visible: boolean;
  motion?: SheetMotion;
  /** Called once after each closing animation that was not interrupted. */
  onClosed?: () => void;
  openCount?: number;
};

/**
 * Opens a sheet when `visible` is set and closes it when cleared. Either animation can be interrupted and
 * then reverses from the current position.
 */
export function useSheetMotion(options: Options): Sheet {
  const { visible, motion = popupMotion, onClosed, openCount } = options;
  const position = useSharedValue(0);
  const backdrop = useSharedValue(0);
  const leaving = useSharedValue(false);
  const shown = usePresence({
    visible,
    openCount,
    enter: () => {
      leaving.set(false);
      motion.enter({ position, backdrop });
    },
    leave: finished => {
      leaving.set(true);
      motion.leave({ position, backdrop }, finished);
    },
    onClosed,
  });
  return { shown, open: visible, position, backdrop, leaving };
}
