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
  /** Draw the sheet while this is set. */
  shown: boolean;
  /** Cleared from the start of the way out. */
  open: boolean;
  /** 0 the sheet lies below the screen, 1 it stands in its place. */
  position: SharedValue<number>;
  /** 0 no backdrop, 1 full backdrop. */
  backdrop: SharedValue<number>;
  /** The opposite of `open` for gestures: a finger has no say in the way out. */
  leaving: SharedValue<boolean>;
};

type Values = Pick<Sheet, 'position' | 'backdrop'>;

export type SheetMotion = {
  enter: (sheet: Values) => void;
  /** `finished` belongs to the animation that ends last. */
  leave: (sheet: Values, finished: Finished) => void;
};

const easing = Easing.inOut(Easing.ease);

/** Springs up and slides down, as popups do. */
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

/** Moves a sheet together with the page that it pushes back. */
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

/** Slides and fades, together or one after the other. */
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
  /** Called once for each close, when the sheet has left the screen. */
  onClosed?: () => void;
  turn?: number;
};

/**
 * The motion of every sheet: in when `visible` is set, out when it is cleared. Either way can be
 * interrupted: the sheet then turns round where it is, and only a close that ran to its end counts.
 */
export function useSheetMotion(options: Options): Sheet {
  const { visible, motion = popupMotion, onClosed, turn } = options;
  const position = useSharedValue(0);
  const backdrop = useSharedValue(0);
  const leaving = useSharedValue(false);
  const shown = usePresence({
    visible,
    turn,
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
