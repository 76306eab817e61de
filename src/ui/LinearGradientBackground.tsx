import { useId } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Defs, LinearGradient, RadialGradient, Rect } from 'react-native-svg';
import { gradientStops } from './decorations/gradient';

const GLOW = gradientStops(
  ['rgba(136, 91, 255, 0.5)', 'rgba(90, 134, 255, 0.2)', 'rgba(20, 24, 38, 0.15)'],
  [0, 0.3, 1],
);
const SHEEN = gradientStops(['#885BFF80', 'rgba(20, 24, 38, 0)'], [0, 0.5]);

/** Violet glow behind popups. The parent measures itself and passes its size as `layout`. */
export function LinearGradientBackground({
  layout: { width, height },
}: {
  layout: { width: number; height: number };
}) {
  const id = useId();
  if (!width || !height) return null;
  const box = { width, height };
  return (
    <Svg
      aria-hidden
      style={StyleSheet.absoluteFill}
      width="100%"
      height="100%"
      pointerEvents="none"
    >
      <Defs>
        <RadialGradient
          id={`${id}glow`}
          gradientUnits="userSpaceOnUse"
          cx={width}
          cy={0}
          r={1.5 * width}
        >
          {GLOW}
        </RadialGradient>
        <LinearGradient
          id={`${id}sheen`}
          gradientUnits="userSpaceOnUse"
          x1={0}
          y1={0}
          x2={0.5 * width}
          y2={0.8 * height}
        >
          {SHEEN}
        </LinearGradient>
      </Defs>
      <Rect {...box} fill="#1E1E2A" />
      <Rect {...box} fill={`url(#${id}glow)`} />
      <Rect {...box} fill={`url(#${id}sheen)`} />
    </Svg>
  );
}
