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
  rested,
  shared,
  TAP_SCALE,
  zoomed,
  type Size,
  type Zoom,
} from './zoom';

export type PictureRow = {
  /** How far the row of pictures is moved. */
  position: SharedValue<number>;
  /** Place of the picture that it rests at, or is about to. */
  current: SharedValue<number>;
  /** Place of this picture in it. */
  place: number;
  count: number;
  onChange: (place: number) => void;
};

/** Between two pictures. */
const GAP = 20;

/** The room of a picture in the row, with half a gap on both sides: fingers find no hole in it. */
export const roomOf = ({ width, height }: Size): Size => ({ width: width + GAP, height });

/** From one picture to the next, without swinging past it. */
export const TURN = { stiffness: 260, damping: 34, mass: 1, overshootClamping: true };

const SETTLE = { duration: 220 };
/** A finger that moves further does not tap. */
export const TAP_DISTANCE = 16;
/** Pulled beyond the first or last picture, the row follows only so far. */
const RESISTANCE = 0.35;

/** The part of a way that a finger which taps does not go. */
const beyondTap = (way: number) => {
  'worklet';
  return way - clamp(way, -TAP_DISTANCE, TAP_DISTANCE);
};

/** A picture without neighbours. */
export const useSinglePicture = (): PictureRow => ({
  position: useSharedValue(0),
  current: useSharedValue(0),
  place: 0,
  count: 1,
  onChange: () => {},
});

type Options = {
  row: PictureRow;
  /** Its size before anything is enlarged. */
  picture: Size;
  /** What the picture covers when it rests. */
  frame: Size;
  /** The view that takes the touches, with the picture in its middle. */
  view?: Size;
  /** Where it stands at first. */
  start?: Zoom;
};

const AT_REST: Zoom = { scale: 1, x: 0, y: 0 };

/**
 * Two fingers enlarge the picture and move it, one finger moves it and, past its edge, the row of pictures.
 * All of it runs on the animation side.
 */
export function usePictureGestures(options: Options) {
  const { row, picture, frame, view = frame, start: first = AT_REST } = options;
  const scale = useSharedValue(first.scale);
  const x = useSharedValue(first.x);
  const y = useSharedValue(first.y);
  /** The sideways drag, of which picture and row each take a part. */
  const drag = useSharedValue(0);
  /** Gestures that go on. */
  const running = useSharedValue(0);
  const pinching = useSharedValue(false);
  /** Where the finger came down. */
  const touched = useSharedValue({ x: 0, y: 0 });
  /** The next move holds the way that the finger went before it counted as a drag. */
  const beginning = useSharedValue(false);
  /** Where the row stood when the finger came. */
  const from = useSharedValue(0);
  const { position, current, place, count, onChange } = row;
  const step = view.width;

  const home = () => {
    'worklet';
    return -current.get() * step;
  };
  /** A picture that is already on its way out no longer moves by itself. */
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
    // a spring that begins by moving away from its end would jump there
    const goesHome = (home() - position.get()) * velocityX > 0;
    position.set(withSpring(home(), { ...TURN, velocity: goesHome ? velocityX : 0 }));
    if (next !== place) return;

    const zoom = read();
    const rest = rested(zoom, picture, frame);
    if (rest.scale !== zoom.scale || rest.x !== zoom.x || rest.y !== zoom.y || moved) {
      moveTo(rest);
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
    const parts = shared(drag.get(), wide);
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
      // on a busy phone a finger may be far away by now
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
      const enlarged = zoomed({ scale: 1, x: 0, y: 0 }, TAP_SCALE, point);
      moveTo(scale.get() > 1 ? { scale: 1, x: 0, y: 0 } : rested(enlarged, picture, frame));
    });

  const style = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { translateY: y.get() }, { scale: scale.get() }],
  }));
  return {
    gesture: Gesture.Race(doubleTap, Gesture.Simultaneous(pan, pinch)),
    /** Puts the picture where the fingers have it. */
    style,
    read,
    reset: () => moveTo({ scale: 1, x: 0, y: 0 }),
  };
}
