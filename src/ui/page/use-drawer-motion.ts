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

/**
 * Width of the area at the screen's edge in which a drag opens the drawer, in points. It is wide because
 * the system may use the outermost part for its own gesture.
 */
const EDGE_WIDTH = 48;
/** Distance before a touch counts as a drag, in points. */
const SLOP = 8;
/** How far ahead the speed at release is projected to decide whether the drawer opens, in seconds. */
const MOMENTUM_S = 0.15;
const SPRING = { stiffness: 320, damping: 36, mass: 1 };

export type DrawerSide = 'left' | 'right';

export type DrawerGesture = RefObject<GestureType | undefined>;

type Options = {
  open: boolean;
  width: number;
  side: DrawerSide;
  onChange: (open: boolean) => void;
  /** Set to the drawer's gesture, so that gestures inside the screen can wait for it. */
  gestureRef?: DrawerGesture;
};

/**
 * Moves the drawer with the finger and springs it open or shut on release. A moving drawer can be caught.
 */
export function useDrawerMotion({ open, width, side, onChange, gestureRef }: Options) {
  const { width: screen } = useWindowDimensions();
  /** Sign of the horizontal movement that opens the drawer. */
  const openingSign = side === 'left' ? 1 : -1;
  const spring = useSharedValue(open ? width : 0);
  /** Visible width of the drawer, in points. */
  const position = useDerivedValue(() => clamp(spring.get(), 0, width));
  /** Whether the drawer is open or opening. */
  const isOpening = useSharedValue(open);
  /** Screen position from which the drag distance is measured. */
  const fingerX = useSharedValue(0);
  const from = useSharedValue(0);

  useEffect(() => {
    scheduleOnUI(() => {
      'worklet';
      if (isOpening.get() === open) return;
      isOpening.set(open);
      spring.set(withSpring(open ? width : 0, SPRING));
    });
  }, [open, width, isOpening, spring]);

  const follow = ({ absoluteX }: { absoluteX: number }) => {
    'worklet';
    spring.set(clamp(from.get() + openingSign * (absoluteX - fingerX.get()), 0, width));
  };
  const gesture = Gesture.Pan()
    .maxPointers(1)
    .activeOffsetX([-SLOP, SLOP])
    .failOffsetY([-SLOP, SLOP])
    .onTouchesDown(({ allTouches: [touch] }, state) => {
      if (!touch) return;
      const inside = openingSign > 0 ? touch.x : screen - touch.x;
      if (spring.get() < 1 && inside > EDGE_WIDTH) state.fail();
    })
    .onBegin(({ absoluteX }) => {
      fingerX.set(absoluteX);
    })
    .onStart(drag => {
      cancelAnimation(spring);
      from.set(clamp(spring.get(), 0, width));
      // on a slow phone, the finger may have moved far beyond the slop before this event
      fingerX.set(fingerX.get() + clamp(drag.absoluteX - fingerX.get(), -SLOP, SLOP));
      follow(drag);
    })
    .onUpdate(follow)
    .onEnd(drag => {
      const velocity = openingSign * speedAtRelease(drag).x;
      const opens = spring.get() + velocity * MOMENTUM_S > width / 2;
      isOpening.set(opens);
      spring.set(withSpring(opens ? width : 0, { ...SPRING, velocity }));
      scheduleOnRN(onChange, opens);
    });

  if (gestureRef) gesture.withRef(gestureRef);

  return { position, gesture };
}
