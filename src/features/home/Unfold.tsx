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

/**
 * Animates the height of its children when they appear or disappear, so that the content below slides
 * instead of jumping.
 */
export function Unfold({ shown, children }: { shown: boolean; children: ReactNode }) {
  const [last, keep] = useState(children);
  if (shown && last !== children) keep(children);
  const progress = useSharedValue(shown ? 1 : 0);
  const height = useSharedValue(0);
  const present = usePresence({
    visible: shown,
    enter: () => progress.set(withTiming(1, MOTION)),
    leave: finished => progress.set(withTiming(0, MOTION, finished)),
  });
  const heightStyle = useAnimatedStyle(() => {
    const open = progress.get();
    return open === 1
      ? { height: 'auto', overflow: 'visible' }
      : { height: open * height.get(), overflow: 'hidden' };
  });
  if (!present) return null;
  return (
    <Animated.View style={heightStyle}>
      <View onLayout={({ nativeEvent: { layout } }) => height.set(layout.height)}>
        {shown ? children : last}
      </View>
    </Animated.View>
  );
}
