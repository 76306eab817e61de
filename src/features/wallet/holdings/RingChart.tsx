import { arc, pie } from 'd3-shape';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { G, Path } from 'react-native-svg';
import { ThemeAppText } from '@/ui/theme/components';
import { placeLabels } from './place-labels';

type Slice = { id: string; name: string; value: number; colour: string };

const HEIGHT = 250;
const INNER = 0.45;
const OUTER = 0.65;
const LABEL = { width: 70, height: 14 };
/** Between a line and its label. */
const GAP = 3;
/** Of the line from the ring to its label: outwards, then sideways. */
const LINE = [14, 10] as const;

/** Shares of a whole, each with its name beside the ring. */
export function RingChart({ slices, label }: { slices: readonly Slice[]; label: string }) {
  const { width } = useWindowDimensions();
  const radius = Math.min(width, HEIGHT) / 2;
  /** On a narrow phone less is left beside the ring. */
  const room = Math.min(LABEL.width, width / 2 - radius * OUTER - LINE[0] - LINE[1] - GAP);
  const ring = arc<{ startAngle: number; endAngle: number }>()
    .innerRadius(radius * INNER)
    .outerRadius(radius * OUTER);
  // a ring of equal parts when none is worth anything
  const least = slices.some(({ value }) => value > 0) ? 0 : 1;
  const parts = pie<Slice>()
    .value(({ value }) => value || least)
    .sort(null)(slices as Slice[]);

  const elbow = radius * OUTER + LINE[0];
  const labels = placeLabels(
    parts
      .filter(({ value }) => value > 0)
      .sort((one, other) => other.value - one.value)
      .map(({ data, startAngle, endAngle }) => {
        const middle = (startAngle + endAngle) / 2;
        const [x, y] = [Math.sin(middle), -Math.cos(middle)];
        return {
          slice: data,
          start: [width / 2 + x * radius * OUTER, HEIGHT / 2 + y * radius * OUTER] as const,
          y: HEIGHT / 2 + y * elbow,
          isRight: x >= 0,
        };
      }),
    { height: LABEL.height, bottom: HEIGHT },
  ).map(label => {
    const { start, y, isRight } = label;
    const side = isRight ? 1 : -1;
    // a label that had to move keeps its distance from the ring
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
              width: room,
              left: isRight ? x + GAP : x - room - GAP,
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
