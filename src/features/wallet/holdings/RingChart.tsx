import { arc, pie } from 'd3-shape';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { G, Path } from 'react-native-svg';
import { ThemeAppText } from '@/ui/theme/components';
import { placeLabels } from './place-labels';

type Slice = { id: string; name: string; value: number; colour: string };

const HEIGHT = 250;
/** Relative to half the size of the chart. */
const INNER_RADIUS = 0.45;
const OUTER_RADIUS = 0.65;
const LABEL = { width: 70, height: 14 };
/** Distance between a line and its label. */
const GAP = 3;
/** Lengths of the two parts of a line from ring to label: outwards, then horizontal. */
const LINE = [14, 10] as const;

/** Ring chart with the names of its slices beside it. */
export function RingChart({ slices, label }: { slices: readonly Slice[]; label: string }) {
  const { width } = useWindowDimensions();
  const radius = Math.min(width, HEIGHT) / 2;
  /** Narrow phones have less space beside the ring. */
  const labelWidth = Math.min(
    LABEL.width,
    width / 2 - radius * OUTER_RADIUS - LINE[0] - LINE[1] - GAP,
  );
  const ring = arc<{ startAngle: number; endAngle: number }>()
    .innerRadius(radius * INNER_RADIUS)
    .outerRadius(radius * OUTER_RADIUS);
  // equal slices if all values are 0
  const least = slices.some(({ value }) => value > 0) ? 0 : 1;
  const parts = pie<Slice>()
    .value(({ value }) => value || least)
    .sort(null)(slices as Slice[]);

  const elbow = radius * OUTER_RADIUS + LINE[0];
  const labels = placeLabels(
    parts
      .filter(({ value }) => value > 0)
      .sort((one, other) => other.value - one.value)
      .map(({ data, startAngle, endAngle }) => {
        const middle = (startAngle + endAngle) / 2;
        const [x, y] = [Math.sin(middle), -Math.cos(middle)];
        return {
          slice: data,
          start: [
            width / 2 + x * radius * OUTER_RADIUS,
            HEIGHT / 2 + y * radius * OUTER_RADIUS,
          ] as const,
          y: HEIGHT / 2 + y * elbow,
          isRight: x >= 0,
        };
      }),
    { height: LABEL.height, bottom: HEIGHT },
  ).map(label => {
    const { start, y, isRight } = label;
    const side = isRight ? 1 : -1;
    // shifted labels keep their distance from the ring
    const bend = width / 2 + side * Math.sqrt(Math.max(0, elbow ** 2 - (y - HEIGHT / 2) ** 2));
    const x = bend + side * LINE[1];
    return { ...label, x, line: `M${start.join(' ')}L${bend} ${y}H${x}` };
  });

  return (
    <View accessible accessibilityLabel={label} style={{ width, height: HEIGHT }}>
      <Svg width={width} height={HEIGHT} style={StyleSheet.absoluteFill}>
        <G transform={`translate(${width / 2} ${HEIGHT / 2})`}>
          {parts.map(part => (
            <Path key={part.data.id} d={ring(part) ?? ''} fill={part.data.colour} />
          ))}
        </G>
        {labels.map(({ slice, line }) => (
          <Path key={slice.id} d={line} stroke={slice.colour} fill="none" />
        ))}
      </Svg>
      {labels.map(({ slice, x, y, isRight }) => (
        <ThemeAppText
          key={slice.id}
          fontSize={10}
          lineHeight={LABEL.height}
          numberOfLines={1}
          color={slice.colour}
          style={[
            styles.label,
            {
              top: y - LABEL.height / 2,
              width: labelWidth,
              left: isRight ? x + GAP : x - labelWidth - GAP,
              textAlign: isRight ? 'left' : 'right',
            },
          ]}
        >
          {slice.name}
        </ThemeAppText>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ label: { position: 'absolute' } });
