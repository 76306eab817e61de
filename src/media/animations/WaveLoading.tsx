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
  /** Height of the row; the dots follow it. */
  size?: number;
  color?: string;
  /** Counted when the row is first shown. */
  dotCount?: number;
  style?: StyleProp<ViewStyle>;
};

/** Dots that grow and shrink one after another while a picture or a card loads. */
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
const STEP = 200;

function Dot({ index, size, color }: { index: number; size: number; color: string }) {
  const progress = useSharedValue(0);

  useEffect(() => {
    const wait = index * STEP;
    const wave = withSequence(withDelay(wait, withTiming(1, WAVE)), withTiming(0, WAVE));
    progress.set(withDelay(wait, withRepeat(wave, -1)));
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
