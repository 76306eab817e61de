import { useEffect, type RefObject } from 'react';
import { useWindowDimensions } from 'react-native';
import { Gesture, type GestureType } from 'react-native-gesture-handler';
import {
  cancelAnimation,
  clamp,
  useDerivedValue,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { speedAtRelease } from '@/device/finger-speed';

/** From so far inside its edge a finger drags the drawer open: the very edge can be the system's. */
const EDGE = 48;
/** Points that a finger goes before it counts as a drag. */
const SLOP = 8;
/** Let go, the drawer goes to where its speed would carry it in so many seconds. */
const FLIGHT = 0.15;
const SPRING = { stiffness: 320, damping: 36, mass: 1 };

export type DrawerSide = 'left' | 'right';

export type DrawerGesture = RefObject<GestureType | undefined>;

type Options = {
  open: boolean;
  width: number;
  side: DrawerSide;
  onChange: (open: boolean) => void;
  /** For gestures inside the screen, which leave a drag to the drawer where it takes one. */
  gestureRef?: DrawerGesture;
};

/** Follows a finger, and springs to its end. A drawer on its way can be caught again. */
export function useDrawerMotion({ open, width, side, onChange, gestureRef }: Options) {
  const { width: screen } = useWindowDimensions();
  /** A finger that goes this way draws the drawer out. */
  const outwards = side === 'left' ? 1 : -1;
  const spring = useSharedValue(open ? width : 0);
  /** Points of the drawer that are out. */
  const position = useDerivedValue(() => clamp(spring.get(), 0, width));
  /** Where it rests, or is about to. */
  const goal = useSharedValue(open);
  /** Where on the screen the finger's way begins to count. */
  const fingerX = useSharedValue(0);
  const from = useSharedValue(0);

  useEffect(() => {
    scheduleOnUI(() => {
      'worklet';
      if (goal.get() === open) return;
      goal.set(open);
      spring.set(withSpring(open ? width : 0, SPRING));
    });
  }, [open, width, goal, spring]);

  const follow = ({ absoluteX }: { absoluteX: number }) => {
    'worklet';
    spring.set(clamp(from.get() + outwards * (absoluteX - fingerX.get()), 0, width));
  };
  const gesture = Gesture.Pan()
    .maxPointers(1)
    .activeOffsetX([-SLOP, SLOP])
    .failOffsetY([-SLOP, SLOP])
    .onTouchesDown(({ allTouches: [touch] }, state) => {
      if (!touch) return;
      const inside = outwards > 0 ? touch.x : screen - touch.x;
      if (spring.get() < 1 && inside > EDGE) state.fail();
    })
    .onBegin(({ absoluteX }) => {
      fingerX.set(absoluteX);
    })
    .onStart(drag => {
      cancelAnimation(spring);
      from.set(clamp(spring.get(), 0, width));
      // on a busy phone the finger may be far beyond the slop by now
      fingerX.set(fingerX.get() + clamp(drag.absoluteX - fingerX.get(), -SLOP, SLOP));
      follow(drag);
    })
    .onUpdate(follow)
    .onEnd(drag => {
      const velocity = outwards * speedAtRelease(drag).x;
      const opens = spring.get() + velocity * FLIGHT > width / 2;
      goal.set(opens);
      spring.set(withSpring(opens ? width : 0, { ...SPRING, velocity }));
      scheduleOnRN(onChange, opens);
    });

  if (gestureRef) gesture.withRef(gestureRef);

  return { position, gesture };
}
