import { arc, pie } from 'd3-shape';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { G, Path } from 'react-native-svg';
import { ThemeAppText } from '@/ui/theme/components';

export type Slice = { id: string; name: string; value: number; colour: string };

const HEIGHT = 250;
const INNER = 0.45;
const OUTER = 0.65;
const LABEL = { width: 70, height: 14 };
/** Between a line and its label. */
const GAP = 3;
/** Of the line from the ring to its label: outwards, then sideways. */
const LINE = [14, 10] as const;

type Label = { slice: Slice; x: number; y: number; isRight: boolean; from: string };

/** Labels of one side keep their distance; they are moved as little as that needs. */
const spread = (labels: Label[]) => {
  const sorted = [...labels].sort((one, other) => one.y - other.y);
  sorted.forEach((label, place) => {
    const above = sorted[place - 1];
    if (above) label.y = Math.max(label.y, above.y + LABEL.height);
  });
  const over = (sorted.at(-1)?.y ?? 0) - (HEIGHT - LABEL.height);
  if (over > 0) {
    sorted.reverse().forEach((label, place, all) => {
      const below = all[place - 1];
      label.y = Math.min(label.y, below ? below.y - LABEL.height : HEIGHT - LABEL.height);
    });
  }
  return sorted;
};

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

  const labels = parts
    .filter(({ value }) => value > 0)
    .map(({ data, startAngle, endAngle }): Label => {
      const middle = (startAngle + endAngle) / 2;
      const [x, y] = [Math.sin(middle), -Math.cos(middle)];
      const at = (distance: number) =>
        [width / 2 + x * distance, HEIGHT / 2 + y * distance] as const;
      const [startX, startY] = at(radius * OUTER);
      const [endX, endY] = at(radius * OUTER + LINE[0]);
      return {
        slice: data,
        x: endX + (x < 0 ? -LINE[1] : LINE[1]),
        y: endY,
        isRight: x >= 0,
        from: `M${startX} ${startY}L${endX} `,
      };
    });
  const placed = [
    ...spread(labels.filter(({ isRight }) => isRight)),
    ...spread(labels.filter(({ isRight }) => !isRight)),
  ];

  return (
    <View accessible accessibilityLabel={label} style={{ width, height: HEIGHT }}>
      <Svg width={width} height={HEIGHT} style={StyleSheet.absoluteFill}>
        <G transform={`translate(${width / 2} ${HEIGHT / 2})`}>
          {parts.map(part => (
            <Path key={part.data.id} d={ring(part) ?? ''} fill={part.data.colour} />
          ))}
        </G>
        {placed.map(({ slice, x, y, from }) => (
          <Path key={slice.id} d={`${from}${y}H${x}`} stroke={slice.colour} fill="none" />
        ))}
      </Svg>
      {placed.map(({ slice, x, y, isRight }) => (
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
