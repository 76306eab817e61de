import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, Line, LinearGradient, Pattern, Rect } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';
import { ThemeAppText } from '@/ui/theme/components';

export const RAISED = '#3ba7e4';
const RAISED_END = '#8cc4ff';

const BAR = { height: 24, overhang: 4 };

type BarProps = {
  color: string;
  /** Percent. */
  raised: number;
  /** Percentage needed for success, marked with a dashed line. */
  line?: number;
};

/** Bar with the raised percentage on a hatched background. */
export function ShortfallBar({ color, raised, line }: BarProps) {
  const id = useId();
  const overhang = line === undefined ? 0 : BAR.overhang;
  const height = BAR.height + 2 * overhang;
  const bar = { y: overhang, height: BAR.height, rx: 4 };
  return (
    <Svg width="100%" height={height} aria-hidden>
      <Defs>
        <Pattern
          id={`${id}hatching`}
          width={10}
          height={10}
          patternUnits="userSpaceOnUse"
          patternTransform="rotate(45)"
        >
          <Line x1={5} y1={0} x2={5} y2={10} stroke={color} strokeOpacity={0.25} strokeWidth={2} />
        </Pattern>
        <LinearGradient id={`${id}raised`}>{gradientStops([RAISED, RAISED_END])}</LinearGradient>
      </Defs>
      <Rect {...bar} width="100%" fill={`url(#${id}hatching)`} />
      {raised > 0 && <Rect {...bar} width={`${raised}%`} fill={`url(#${id}raised)`} />}
      {line !== undefined && (
        <Line
          x1={`${line}%`}
          x2={`${line}%`}
          y1={0}
          y2={height}
          stroke={color}
          // at the edges of the bar, half of the line is cut off
          strokeWidth={line === 0 || line === 100 ? 4 : 2}
          strokeDasharray={[4, 3]}
        />
      )}
    </Svg>
  );
}

type FigureProps = { label: string; dot?: string; color: string; children: string };

/** Amount below the bar. The dot has the colour of the part that it describes. */
export function FigureCard({ label, dot, color, children }: FigureProps) {
  return (
    <View style={[styles.card, { backgroundColor: `${color}1A` }]}>
      <View style={styles.label}>
        {dot && <View style={[styles.dot, { backgroundColor: dot }]} />}
        <ThemeAppText fontSize={12} tone="secondary">
          {label}
        </ThemeAppText>
      </View>
      <ThemeAppText bold lineHeight={20}>
        {children}
      </ThemeAppText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1, gap: 4, padding: 12, borderRadius: 12 },
  label: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
