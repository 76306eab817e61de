import { useEffect } from 'react';
import { Gesture, type GestureType } from 'react-native-gesture-handler';
import { cancelAnimation, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';

/** From so far inside the left edge a finger draws the drawer out: the very edge can be the system's. */
const EDGE = 48;
/** Points that a finger goes before it counts as a drag. */
const SLOP = 8;
/** Let go, the drawer goes to where its speed would carry it in so many seconds. */
const FLIGHT = 0.15;
const SPRING = { stiffness: 320, damping: 34, mass: 1, overshootClamping: true };

/** For gestures inside the main screen, which leave a drag to the drawer where it takes one. */
export const drawerGesture: { current: GestureType | undefined } = { current: undefined };

type Options = { open: boolean; width: number; onChange: (open: boolean) => void };

/** Follows a finger, and springs to its end. A drawer on its way can be caught again. */
export function useDrawerMotion({ open, width, onChange }: Options) {
  /** Points of the drawer that are out. */
  const position = useSharedValue(open ? width : 0);
  /** Where it rests, or is about to. */
  const goal = useSharedValue(open);
  const from = useSharedValue(0);

  useEffect(() => {
    scheduleOnUI(() => {
      'worklet';
      if (goal.get() === open) return;
      goal.set(open);
      position.set(withSpring(open ? width : 0, SPRING));
    });
  }, [open, width, goal, position]);

  const gesture = Gesture.Pan()
    .withRef(drawerGesture)
    .maxPointers(1)
    .activeOffsetX([-SLOP, SLOP])
    .failOffsetY([-SLOP, SLOP])
    .onTouchesDown(({ allTouches: [touch] }, state) => {
      if (position.get() === 0 && touch && touch.x > EDGE) state.fail();
    })
    .onStart(({ translationX }) => {
      cancelAnimation(position);
      from.set(position.get() - translationX);
    })
    .onUpdate(({ translationX }) => {
      position.set(Math.min(Math.max(from.get() + translationX, 0), width));
    })
    .onEnd(({ velocityX }) => {
      const opens = position.get() + velocityX * FLIGHT > width / 2;
      goal.set(opens);
      position.set(withSpring(opens ? width : 0, { ...SPRING, velocity: velocityX }));
      scheduleOnRN(onChange, opens);
    });

  return { position, gesture };
}
