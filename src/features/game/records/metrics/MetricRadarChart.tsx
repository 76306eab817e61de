import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Circle, G, Line, Polygon, Text } from 'react-native-svg';
import { relativeWidth } from '@/ui/fitting-size';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import type { MetricItem } from './metrics';
import { drawRadar, RADAR } from './radar';

/** Screens narrower than this have two legend columns, as names would be cut in three. */
const NARROW = 380;

/** Minimum widths in the legend, in points: a name with its dot, and one digit of a score. */
const NAME_WIDTH = 60;
const DIGIT_WIDTH = 7.5;

const LEGEND_FONT_SIZE = 12;
/** Longest name that fits into one of three columns, in points. */
const SHORT_NAME = 52;

/** Number of legend columns, so that the names fit beside the longest score. */
const columnsOf = (metrics: readonly MetricItem[], width: number) => {
  const longest = Math.max(...metrics.map(({ score }) => String(score).length));
  const fitting = Math.floor(RADAR.width / (NAME_WIDTH + longest * DIGIT_WIDTH));
  const isShort = metrics.every(({ name }) => relativeWidth(name) * LEGEND_FONT_SIZE <= SHORT_NAME);
  return Math.max(1, Math.min(width >= NARROW && isShort ? 3 : 2, fitting));
};

/** Radar chart of the scores, with a legend below. */
export function MetricRadarChart({ metrics }: { metrics: readonly MetricItem[] }) {
  const { primary, text } = useTheme();
  const columns = columnsOf(metrics, useWindowDimensions().width);
  const { centre, axes, rings, shape, labels } = drawRadar(metrics);
  return (
    <View style={styles.chart}>
      <View style={styles.frame} aria-hidden>
        <Svg width="100%" height="100%" viewBox={`0 0 ${RADAR.width} ${RADAR.height}`}>
          {rings.map((points, place) => (
            <Polygon
              key={points}
              points={points}
              fill="none"
              stroke="rgba(136, 91, 255, 0.25)"
              strokeDasharray={place < rings.length - 1 ? [3, 3] : undefined}
            />
          ))}
          {axes.map(({ x, y }, place) => (
            <Line
              key={place}
              x1={centre.x}
              y1={centre.y}
              x2={x}
              y2={y}
              stroke="rgba(136, 91, 255, 0.22)"
              strokeDasharray={[3, 3]}
            />
          ))}
          {shape && (
            <Polygon
              points={shape}
              fill="rgba(136, 91, 255, 0.38)"
              stroke={primary}
              strokeWidth={1.5}
            />
          )}
          {labels.map((label, place) => (
            <G key={place}>
              <Circle cx={label.dot.x} cy={label.dot.y} r={2} fill={label.color} />
              <Text
                x={label.x}
                y={label.y}
                fontSize={9}
                fill={text.textColorSecondary}
                textAnchor="middle"
              >
                {label.text}
              </Text>
            </G>
          ))}
        </Svg>
      </View>
      <View style={styles.legend}>
        {metrics.map(({ id, name, score, color }, place) => (
          <View key={`${place}/${id}`} style={[styles.cell, { width: `${100 / columns}%` }]}>
            <View style={[styles.dot, { backgroundColor: color }]} />
            <ThemeAppText
              fontSize={LEGEND_FONT_SIZE}
              lineHeight={16}
              tone="secondary"
              numberOfLines={1}
              style={styles.name}
            >
              {name}
            </ThemeAppText>
            <ThemeAppText
              bold
              fontSize={LEGEND_FONT_SIZE}
              lineHeight={16}
              color={color}
              style={styles.score}
            >
              {score}
            </ThemeAppText>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  chart: { alignSelf: 'center', width: '100%', maxWidth: RADAR.width },
  frame: { width: '100%', aspectRatio: RADAR.width / RADAR.height },
  legend: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 10 },
  cell: { flexDirection: 'row', alignItems: 'center', gap: 3, paddingRight: 8 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  name: { flexShrink: 1 },
  score: { flexShrink: 0, minWidth: 36, marginLeft: 'auto', textAlign: 'right' },
});
