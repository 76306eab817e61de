import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, type ColorValue } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';

type Props = PropsWithChildren<{
  /** Without a colour, the screen below is not dimmed, but still blocked. */
  color: ColorValue | undefined;
  opacity: SharedValue<number>;
  onPress?: () => void;
}>;

/** Dims the screen below an overlay and blocks its touches. */
export function Backdrop({ color, opacity, onPress, children }: Props) {
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: color }, fade]}>
      {children}
      <Pressable style={styles.area} accessible={false} tabIndex={-1} onPress={onPress} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // no hand cursor in browsers
  area: { flex: 1, cursor: 'auto' },
});
