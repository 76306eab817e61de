import { Gesture } from 'react-native-gesture-handler';
import {
  cancelAnimation,
  clamp,
  useAnimatedStyle,
  useSharedValue,
  withDecay,
  withSpring,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { speedAtRelease } from '@/device/finger-speed';
import {
  pageAfter,
  reachOf,
  constrained,
  splitDrag,
  TAP_SCALE,
  zoomed,
  type Size,
  type Zoom,
} from './zoom';

export type PictureRow = {
  /** Horizontal offset of the row. */
  position: SharedValue<number>;
  /** Index of the image that the row shows or is animating to. */
  current: SharedValue<number>;
  /** Index of this image. */
  place: number;
  count: number;
  onChange: (place: number) => void;
};

/** Space between two images. */
const GAP = 20;

/** Size of a page in the row. It includes half the gap on either side, so that the gap takes touches, too. */
export const pageSizeOf = ({ width, height }: Size): Size => ({ width: width + GAP, height });

/** Spring that moves the row to another image. */
export const PAGE_SPRING = { stiffness: 260, damping: 34, mass: 1, overshootClamping: true };

const SETTLE = { duration: 220 };
/** Longest distance that a finger can move during a tap. */
export const TAP_DISTANCE = 16;
/** Part of a drag that the row follows beyond its first or last image. */
const RESISTANCE = 0.35;

/** Part of a distance that exceeds the tolerance for taps. */
const beyondTap = (distance: number) => {
  'worklet';
  return distance - clamp(distance, -TAP_DISTANCE, TAP_DISTANCE);
};

/** Row with a single image, for `usePictureGestures`. */
export const useSinglePicture = (): PictureRow => ({
  position: useSharedValue(0),
  current: useSharedValue(0),
  place: 0,
  count: 1,
  onChange: () => {},
});

type Options = {
  row: PictureRow;
  /** Size of the image at scale 1. */
  picture: Size;
  /** Area that the image must keep covered. */
  frame: Size;
  /** Size of the view with the gesture detector, which has the image in its centre. */
  view?: Size;
  /** Initial zoom. */
  start?: Zoom;
};

const UNZOOMED: Zoom = { scale: 1, x: 0, y: 0 };

/**
 * Gestures to zoom and move an image. Once a one-finger drag reaches the edge of the image, it moves the
 * row instead. Everything runs on the UI thread.
 */
export function usePictureGestures(options: Options) {
  const { row, picture, frame, view = frame, start: first = UNZOOMED } = options;
  const scale = useSharedValue(first.scale);
  const x = useSharedValue(first.x);
  const y = useSharedValue(first.y);
  /** Total horizontal drag, which is split between the image and the row. */
  const drag = useSharedValue(0);
  /** Number of active gestures. */
  const running = useSharedValue(0);
  const pinching = useSharedValue(false);
  /** Position of the first touch. */
  const touched = useSharedValue({ x: 0, y: 0 });
  /** Set until the first change event, which repeats the distance that `onStart` has already applied. */
  const beginning = useSharedValue(false);
  /** Offset of the row when the gesture started. */
  const from = useSharedValue(0);
  const { position, current, place, count, onChange } = row;
  const step = view.width;

  /** Offset at which the row shows the current image. */
  const home = () => {
    'worklet';
    return -current.get() * step;
  };
  /** How far the image can move within its frame. Zero if the row is already moving to another image. */
  const reach = () => {
    'worklet';
    return place === current.get() ? reachOf(picture, frame, scale.get()) : { x: 0, y: 0 };
  };

  const read = (): Zoom => {
    'worklet';
    return { scale: scale.get(), x: x.get(), y: y.get() };
  };
  const put = (zoom: Zoom) => {
    'worklet';
    scale.set(zoom.scale);
    x.set(zoom.x);
    y.set(zoom.y);
  };
  const moveTo = (zoom: Zoom) => {
    'worklet';
    scale.set(withTiming(zoom.scale, SETTLE));
    x.set(withTiming(zoom.x, SETTLE));
    y.set(withTiming(zoom.y, SETTLE));
  };

  const start = () => {
    'worklet';
    if (running.get() === 0) {
      const stopped = place === current.get() ? [scale, x, y, position] : [position];
      for (const value of stopped) cancelAnimation(value);
      from.set(position.get());
      drag.set(x.get() + position.get() - home());
    }
    running.set(running.get() + 1);
  };

  const end = (velocityX: number, velocityY: number) => {
    'worklet';
    running.set(running.get() - 1);
    if (running.get() > 0) return;

    const moved = position.get() - home();
    const travel = position.get() - from.get();
    const next = pageAfter(current.get(), travel, velocityX, step, count);
    if (next !== current.get()) scheduleOnRN(onChange, next);
    current.set(next);
    // a spring with a velocity away from its target would jump to the target
    const goesHome = (home() - position.get()) * velocityX > 0;
    position.set(withSpring(home(), { ...PAGE_SPRING, velocity: goesHome ? velocityX : 0 }));
    if (next !== place) return;

    const zoom = read();
    const end = constrained(zoom, picture, frame);
    if (end.scale !== zoom.scale || end.x !== zoom.x || end.y !== zoom.y || moved) {
      moveTo(end);
    } else {
      const { x: wide, y: high } = reach();
      x.set(withDecay({ velocity: velocityX, clamp: [-wide, wide] }));
      y.set(withDecay({ velocity: velocityY, clamp: [-high, high] }));
    }
  };

  const move = (changeX: number, changeY: number) => {
    'worklet';
    drag.set(drag.get() + changeX);
    if (pinching.get()) {
      x.set(x.get() + changeX);
      y.set(y.get() + changeY);
      return;
    }
    const { x: wide, y: high } = reach();
    const parts = splitDrag(drag.get(), wide);
    const end = parts.row > 0 ? 0 : count - 1;
    if (wide) x.set(parts.x);
    if (high) y.set(y.get() + changeY);
    position.set(home() + parts.row * (current.get() === end ? RESISTANCE : 1));
  };

  const pan = Gesture.Pan()
    .maxPointers(2)
    .averageTouches(true)
    .onBegin(({ absoluteX, absoluteY }) => {
      touched.set({ x: absoluteX, y: absoluteY });
    })
    .onStart(({ absoluteX, absoluteY, numberOfPointers }) => {
      start();
      beginning.set(true);
      // on a slow phone, the finger may already have moved far beyond the activation distance
      if (numberOfPointers > 1) return;
      const from = touched.get();
      move(beyondTap(absoluteX - from.x), beyondTap(absoluteY - from.y));
    })
    .onChange(({ changeX, changeY }) => {
      if (beginning.get()) beginning.set(false);
      else move(changeX, changeY);
    })
    .onEnd(drag => {
      const speed = speedAtRelease(drag);
      end(speed.x, speed.y);
    });

  const pinch = Gesture.Pinch()
    .onStart(() => {
      start();
      pinching.set(true);
    })
    .onChange(({ scaleChange, focalX, focalY }) => {
      const point = { x: focalX - view.width / 2, y: focalY - view.height / 2 };
      const next = zoomed(read(), scale.get() * scaleChange, point);
      put(next);
      drag.set(next.x + position.get() - home());
    })
    .onEnd(() => {
      pinching.set(false);
      end(0, 0);
    });

  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .maxDistance(TAP_DISTANCE)
    .onEnd((event, completed) => {
      if (!completed) return;
      const point = { x: event.x - view.width / 2, y: event.y - view.height / 2 };
      const enlarged = zoomed(UNZOOMED, TAP_SCALE, point);
      moveTo(scale.get() > 1 ? UNZOOMED : constrained(enlarged, picture, frame));
    });

  const style = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { translateY: y.get() }, { scale: scale.get() }],
  }));
  return {
    gesture: Gesture.Race(doubleTap, Gesture.Simultaneous(pan, pinch)),
    /** Animated style with the transform of the image. */
    style,
    read,
    reset: () => moveTo(UNZOOMED),
  };
}
