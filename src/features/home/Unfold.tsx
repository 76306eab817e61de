import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { usePresence } from '@/ui/overlays/use-presence';

const MOTION = { duration: 300, easing: Easing.inOut(Easing.cubic) };

/** Makes room for what comes late, and takes it back: whatever stands below slides and does not jump. */
export function Unfold({ shown, children }: { shown: boolean; children: ReactNode }) {
  const [last, keep] = useState(children);
  if (shown && last !== children) keep(children);
  const share = useSharedValue(shown ? 1 : 0);
  const height = useSharedValue(0);
  const present = usePresence({
    visible: shown,
    enter: () => share.set(withTiming(1, MOTION)),
    leave: finished => share.set(withTiming(0, MOTION, finished)),
  });
  const room = useAnimatedStyle(() => {
    const open = share.get();
    return open === 1
      ? { height: 'auto', overflow: 'visible' }
      : { height: open * height.get(), overflow: 'hidden' };
  });
  if (!present) return null;
  return (
    <Animated.View style={room}>
      <View onLayout={({ nativeEvent: { layout } }) => height.set(layout.height)}>
        {shown ? children : last}
      </View>
    </Animated.View>
  );
}
