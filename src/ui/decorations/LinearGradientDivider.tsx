import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { StyleSheet, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native';

type AtLeastTwo<T> = readonly [T, T, ...T[]];

type LinearGradientDividerProps = {
  direction?: 'horizontal' | 'vertical';
  thickness?: number;
  length?: DimensionValue;
  colors?: AtLeastTwo<string>;
  locations?: AtLeastTwo<number>;
  style?: StyleProp<ViewStyle>;
};

const COLORS = [
  'rgba(196, 164, 255, 0)',
  'rgba(104, 72, 213, 0.95)',
  'rgba(104, 72, 213, 0.95)',
  'rgba(196, 164, 255, 0)',
] as const;
const LOCATIONS = [0, 0.25, 0.74, 1] as const;

/** Thin line that fades out at both ends. */
export const LinearGradientDivider = memo(function LinearGradientDivider({
  direction = 'horizontal',
  thickness = 0.5,
  length = '100%',
  colors = COLORS,
  locations = LOCATIONS,
  style,
}: LinearGradientDividerProps) {
  // browsers don't draw lines thinner than a pixel
  const across = Math.max(thickness, StyleSheet.hairlineWidth);
  const line =
    direction === 'horizontal'
      ? { start: { x: 1, y: 0 }, end: { x: 0, y: 0 }, box: { width: length, height: across } }
      : { start: { x: 0, y: 0 }, end: { x: 0, y: 1 }, box: { width: across, height: length } };
  return (
    <LinearGradient
      colors={colors}
      locations={locations}
      start={line.start}
      end={line.end}
      style={[line.box, style]}
    />
  );
});
