/*
 * Draws a static SVG arc in the passed colour, or in the theme's primary colour when none is
 * passed.
 */
import Svg, { Circle } from 'react-native-svg';
import { useTheme } from '@/ui/theme/theme';

const RADIUS = 10;
/**
 * About 62.8 units: the dash takes 47.1, and the gap is longer than the remaining 15.7, so no
 * second dash begins.
 */
const CIRCUMFERENCE = 2 * Math.PI * RADIUS;

/** Three quarters of a ring. The parent component rotates it. */
export function LoadingSpinner({ color, size = 20 }: { color?: string; size?: number }) {
  const { primary } = useTheme();
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24">
      <Circle
        cx={12}
        cy={12}
        r={RADIUS}
        fill="none"
        stroke={color ?? primary}
        strokeWidth={2.5}
        strokeLinecap="round"
        strokeDasharray={[0.75 * CIRCUMFERENCE, CIRCUMFERENCE]}
      />
    </Svg>
  );
}
