import { useWindowDimensions } from 'react-native';
import { Gesture } from 'react-native-gesture-handler';
import { withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { speedAtRelease } from '@/device/finger-speed';
import type { Sheet } from './use-sheet-motion';

const FAR = 80;
const FAST = 900;

/** The sheet follows a finger down, and closes when it was dragged far or let go in a hurry. */
export function useSwipeToClose({ position, leaving }: Sheet, close: () => void) {
  const { height } = useWindowDimensions();
  return Gesture.Pan()
    .activeOffsetY(6)
    .failOffsetX([-24, 24])
    .onUpdate(({ translationY }) => {
      if (!leaving.get() && translationY > 0) position.set(1 - translationY / height);
    })
    .onEnd((drag, completed) => {
      if (leaving.get()) return;
      const isFar = drag.translationY > FAR || speedAtRelease(drag).y > FAST;
      if (completed && isFar) scheduleOnRN(close);
      else position.set(withTiming(1, { duration: 220 }));
    });
}
