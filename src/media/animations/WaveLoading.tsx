import { useEffect, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { useTheme } from '@/ui/theme/theme';

type WaveLoadingProps = {
  /** Height of the row. Each dot is a third as large. */
  size?: number;
  color?: string;
  /** Only read on mount. */
  dotCount?: number;
  style?: StyleProp<ViewStyle>;
};

/** Loading indicator: dots that grow and shrink one after another. */
export function WaveLoading({ size = 50, color, dotCount = 3, style }: WaveLoadingProps) {
  const { text } = useTheme();
  const [dots] = useState(() => Array.from({ length: dotCount }, (_, index) => index));
  return (
    <View style={[styles.row, { height: Math.round(size) }, style]}>
      {dots.map(index => (
        <Dot key={index} index={index} size={size / 3} color={color ?? text.textColorPrimary} />
      ))}
    </View>
  );
}

const WAVE = { duration: 600, easing: Easing.bezier(0.4, 0, 0.6, 1) };
/** Delay between neighbouring dots. */
const STEP_MS = 200;

function Dot({ index, size, color }: { index: number; size: number; color: string }) {
  const progress = useSharedValue(0);

  useEffect(() => {
    const delay = index * STEP_MS;
    const wave = withSequence(withDelay(delay, withTiming(1, WAVE)), withTiming(0, WAVE));
    progress.set(withDelay(delay, withRepeat(wave, -1)));
    return () => cancelAnimation(progress);
  }, [index, progress]);

  const motion = useAnimatedStyle(() => ({
    opacity: interpolate(progress.get(), [0, 0.5, 1], [0.3, 1, 0.3]),
    transform: [{ scale: interpolate(progress.get(), [0, 1], [0.4, 1.2]) }],
  }));

  const diameter = Math.round(size);
  const dot = {
    width: diameter,
    height: diameter,
    borderRadius: Math.round(diameter / 2),
    marginHorizontal: Math.round(size / 3),
    backgroundColor: color,
  };
  return <Animated.View style={[dot, motion]} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
