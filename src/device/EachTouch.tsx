import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { system } from './system';
import type { EachTouchProps } from './types/interaction';

/**
 * Reports every finger that touches its content. Android reports further fingers on the view under the first one,
 * which is why the content has a gesture of its own there.
 */
export function EachTouch({ onTouch, children }: EachTouchProps) {
  if (system.os === 'ios' || system.simulated) {
    return <View onTouchStart={() => onTouch()}>{children}</View>;
  }
  // never activates, which would cancel other gestures
  const touches = Gesture.Pan()
    .manualActivation(true)
    .runOnJS(true)
    .onTouchesDown(() => onTouch());
  return (
    <GestureDetector gesture={touches}>
      <View>{children}</View>
    </GestureDetector>
  );
}
