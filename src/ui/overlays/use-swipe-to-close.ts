import { useWindowDimensions } from 'react-native';
import { Gesture } from 'react-native-gesture-handler';
import { withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { speedAtRelease } from '@/device/finger-speed';
import type { Sheet } from './use-sheet-motion';

const CLOSE_DISTANCE = 80;
const CLOSE_SPEED = 900;

/** Lets the user drag a sheet down. A long drag or a fast flick closes it. */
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
      const shouldClose =
        drag.translationY > CLOSE_DISTANCE || speedAtRelease(drag).y > CLOSE_SPEED;
      if (completed && shouldClose) scheduleOnRN(close);
      else position.set(withTiming(1, { duration: 220 }));
    });
}
