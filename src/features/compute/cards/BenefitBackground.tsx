import { useId } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Defs, RadialGradient, Rect, Stop } from 'react-native-svg';
import { COLORS } from '@/ui/theme/tokens';

type Point = readonly [x: number, y: number];

type Variant = {
  size: readonly [width: number, height: number];
  centre: Point;
  /** Semi-axes of the elliptical glow, relative to its centre. */
  axes: readonly [Point, Point];
  stops: readonly (readonly [offset: number, color: string, opacity: number])[];
};

const VIOLET = '#885BFF';
const BLUE = '#409EFF';

const VARIANTS = {
  success: {
    size: [361, 298],
    centre: [361, 0],
    axes: [
      [-241.55, 298],
      [-372.44, -414.46],
    ],
    stops: [
      [0, VIOLET, 0.6],
      [0.17967, BLUE, 0.2],
      [1, COLORS.box, 0],
    ],
  },
  usage: {
    size: [393, 334],
    centre: [369.65, 0],
    axes: [
      [-279.9, 322.07],
      [-481.37, -418.35],
    ],
    stops: [
      [0.069542, VIOLET, 0.6],
      [0.49711, BLUE, 0.1],
      [0.72114, COLORS.box, 0],
    ],
  },
  detail: {
    size: [361, 136],
    centre: [361, 0],
    axes: [
      [-180.5, 136],
      [-127.78, -169.59],
    ],
    stops: [
      [0, VIOLET, 0.6],
      [0.35569, BLUE, 0.2],
      [1, COLORS.box, 0],
    ],
  },
} as const satisfies Record<string, Variant>;

/** Panel background with a glow in the top right corner. Fills its parent. */
export function BenefitBackground({ variant = 'success' }: { variant?: keyof typeof VARIANTS }) {
  const id = useId();
  const { size, centre, axes, stops }: Variant = VARIANTS[variant];
  const [width, height] = size;
  return (
    <Svg
      style={StyleSheet.absoluteFill}
      width="100%"
      height="100%"
      viewBox={`0 0 ${width} ${height}`}
      preserveAspectRatio="none"
      pointerEvents="none"
      aria-hidden
    >
      <Defs>
        <RadialGradient
          id={id}
          gradientUnits="userSpaceOnUse"
          cx={0}
          cy={0}
          r={1}
          gradientTransform={`matrix(${[...axes[0], ...axes[1], ...centre].join(' ')})`}
        >
          {stops.map(([offset, color, opacity]) => (
            <Stop key={offset} offset={offset} stopColor={color} stopOpacity={opacity} />
          ))}
        </RadialGradient>
      </Defs>
      <Rect width={width} height={height} fill={COLORS.box} />
      <Rect width={width} height={height} fill={`url(#${id})`} />
    </Svg>
  );
}
