/*
 * Draws a faint ring with a fixed symbol in the middle, and a brighter arc that turns on top of
 * it. The arc has its own `Svg` inside an animated view of the same size, so it rotates around the
 * ring's centre while the symbol stays upright.
 */
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import Svg, { Circle, Defs, LinearGradient, Path, Stop } from 'react-native-svg';

const SIZE = 60;
const CENTRE = SIZE / 2;
const RADIUS = 14;
/**
 * Dash length that covers 72% of the circle: about 63.3 of 88 points. The gap of 100 in the dash
 * pattern exceeds the remaining 24.6, so no second dash begins.
 */
const ARC = 0.72 * 2 * Math.PI * RADIUS;

/** Circular progress indicator. `progress` from 0 to 1 is one full rotation. */
export function RefreshMark({ progress }: { progress: SharedValue<number> }) {
  // The gradient is referenced by id, so each mounted mark needs its own.
  const id = useId();
  // Progress 1 gives 360 degrees, which looks the same as 0, so a repeated animation has no
  // visible jump.
  const rotation = useAnimatedStyle(() => ({
    transform: [{ rotate: `${progress.get() * 360}deg` }],
  }));
  return (
    <View style={styles.box}>
      <Svg width={SIZE} height={SIZE} viewBox={`0 0 ${SIZE} ${SIZE}`}>
        <Circle cx={CENTRE} cy={CENTRE} r={RADIUS} fill="none" stroke="#885BFF29" strokeWidth={2} />
        <Path d="M25.6 26.6L30 35.2" stroke="#885BFF" strokeWidth={2.8} strokeLinecap="round" />
        <Path d="M34.4 26.6L30 35.2" stroke="#C4A4FF" strokeWidth={2.8} strokeLinecap="round" />
        <Path d="M30 23.2L31.8 26.2L30 29.2L28.2 26.2Z" fill="#FFFFFF" />
      </Svg>
      <Animated.View style={[StyleSheet.absoluteFill, rotation]}>
        <Svg width={SIZE} height={SIZE} viewBox={`0 0 ${SIZE} ${SIZE}`}>
          <Defs>
            <LinearGradient id={id} x1="1" y1="0" x2="0" y2="1">
              <Stop offset="0" stopColor="#C4A4FF" />
              <Stop offset="1" stopColor="#885BFF" stopOpacity={0.2} />
            </LinearGradient>
          </Defs>
          <Circle
            cx={CENTRE}
            cy={CENTRE}
            r={RADIUS}
            fill="none"
            stroke={`url(#${id})`}
            strokeWidth={2}
            strokeLinecap="round"
            strokeDasharray={[ARC, 100]}
          />
        </Svg>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({ box: { width: SIZE, height: SIZE } });
