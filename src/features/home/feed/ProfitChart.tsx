import { curveMonotoneX, line } from 'd3-shape';
import { memo, useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Defs, Ellipse, Line, Path, RadialGradient } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';

const AXIS = COLORS.raised;
const DASHES = [4, 4];
/** Shorter histories are extended with their last value. */
const MIN_POINTS = 7;
/** Distance between grid lines, in QEL. */
const GRID_STEP = 80;
/** Radius of the glow around the last point. The chart leaves a margin of this size. */
const GLOW_RADIUS = 8;
const MAX_GRID_LINES = 4;

const curve = line<[number, number]>().curve(curveMonotoneX);

const padded = (values: readonly number[]) => {
  const last = values.at(-1);
  if (last === undefined || values.length >= MIN_POINTS) return values;
  return [...values, ...Array.from({ length: MIN_POINTS - values.length }, () => last)];
};

/** Line chart of the cumulative profit, with a dot for today. */
export function ProfitChart({ profits }: { profits: readonly number[] }) {
  const { text } = useTheme();
  const id = useId();
  const [{ width, height }, setSize] = useState({ width: 326, height: 62 });
  const values = padded(profits);
  const low = Math.min(0, ...values);
  const high = Math.max(0, ...values);
  const bottom = height - 1;
  const y = (value: number) =>
    bottom - ((value - low) / (high - low || 1)) * (bottom - GLOW_RADIUS);
  const points = values.map((value, place): [number, number] => [
    (place / (values.length - 1)) * (width - GLOW_RADIUS),
    y(value),
  ]);
  const end = points.at(-1);
  const step = GRID_STEP * Math.max(1, Math.ceil((high - low) / GRID_STEP / MAX_GRID_LINES));
  const lines = Array.from({ length: Math.floor(high / step) }, (_, place) => (place + 1) * step);

  return (
    <View
      aria-hidden
      style={styles.box}
      onLayout={({ nativeEvent: { layout } }) => {
        if (!layout.width || !layout.height) return;
        if (layout.width !== width || layout.height !== height) {
          setSize({ width: layout.width, height: layout.height });
        }
      }}
    >
      <Svg aria-hidden width={width} height={height}>
        <Defs>
          <RadialGradient id={id}>{gradientStops(['#FFFFFFC0', '#FFFFFF00'])}</RadialGradient>
        </Defs>
        {values.length > 0 &&
          lines.map(value => (
            <Line
              key={value}
              x1={0}
              x2={width}
              y1={y(value)}
              y2={y(value)}
              stroke={AXIS}
              strokeDasharray={DASHES}
            />
          ))}
        <Path
          d={`M0.75 0V${bottom}H${width}`}
          stroke={AXIS}
          strokeWidth={1.5}
          strokeDasharray={DASHES}
          fill="none"
        />
        {end && (
          <>
            <Path d={curve(points) ?? ''} stroke={text.textColorPrimary} fill="none" />
            <Ellipse
              cx={end[0]}
              cy={end[1]}
              rx={GLOW_RADIUS}
              ry={GLOW_RADIUS}
              fill={`url(#${id})`}
            />
            <Circle cx={end[0]} cy={end[1]} r={3} fill={text.textColorPrimary} />
          </>
        )}
      </Svg>
      <Glow />
    </View>
  );
}

const LIGHTS = [
  { color: COLORS.red, strength: '47', cx: 455, cy: 165, rx: 190, ry: 130 },
  { color: COLORS.primary, strength: '66', cx: 170, cy: 185, rx: 210, ry: 110 },
];

/** Violet and coral glow behind the chart. It extends beyond the chart and is clipped by the card. */
const Glow = memo(function Glow() {
  const id = useId();
  return (
    <Svg aria-hidden width={650} height={385} style={styles.glow}>
      <Defs>
        {LIGHTS.map(({ color, strength }) => (
          <RadialGradient key={color} id={id + color.slice(1)}>
            {gradientStops([color + strength, `${color}24`, `${color}00`])}
          </RadialGradient>
        ))}
      </Defs>
      {LIGHTS.map(({ color, strength: _, ...place }) => (
        <Ellipse key={color} {...place} fill={`url(#${id}${color.slice(1)})`} />
      ))}
    </Svg>
  );
});

const styles = StyleSheet.create({
  box: { height: 62, marginVertical: 10, pointerEvents: 'none' },
  glow: { position: 'absolute', left: -140, top: -160 },
});
