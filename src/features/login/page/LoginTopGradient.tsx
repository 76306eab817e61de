/*
 * Moves the lights by the product of two shared values: an endless drift between 0 and 5, and the
 * ratio of the measured width to the design width.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { LoginLights } from './LoginLights';

const DESIGN_WIDTH = 393;
const DRIFT = { duration: 5000, easing: Easing.inOut(Easing.sin) };

/** Lights behind the top of a page that slowly drift from side to side. */
export function LoginTopGradient() {
  const drift = useSharedValue(0);
  const scale = useSharedValue(1);

  useEffect(() => {
    // -1 repeats without end and `true` reverses each second run, so one cycle of 0 to 5 and back
    // takes ten seconds.
    drift.set(withRepeat(withTiming(5, DRIFT), -1, true));
    return () => cancelAnimation(drift);
  }, [drift]);

  const motion = useAnimatedStyle(() => ({
    transform: [{ translateX: drift.get() * scale.get() }],
  }));

  return (
    <View
      style={styles.layer}
      pointerEvents="none"
      aria-hidden
      onLayout={({ nativeEvent: { layout } }) => scale.set(layout.width / DESIGN_WIDTH)}
    >
      <Animated.View style={[styles.strip, motion]}>
        <LoginLights />
      </Animated.View>
    </View>
  );
}

/**
 * The strip overhangs by 10% on both sides, 39 of 393 points, so a drift of 5 never uncovers an
 * edge.
 */
const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, right: 0, overflow: 'hidden' },
  strip: { width: '120%', marginLeft: '-10%', aspectRatio: (1.2 * DESIGN_WIDTH) / 480 },
});
