import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { useTheme } from '@/ui/theme/theme';
import { isWeekend, type Timeline } from './timeline';

/** Number of cells after which the pattern of the grid repeats. */
export const PATTERN_CELLS = 7;

type Props = { timeline: Timeline; scrollX: SharedValue<number> };

/**
 * Lines between the cells, and shaded weekends. Only four weeks are rendered. As the chart scrolls, they move along by
 * whole weeks, which is invisible because the pattern repeats.
 */
export function Grid({ timeline, scrollX }: Props) {
  const { bg } = useTheme();
  const { cellWidth } = timeline;
  const week = PATTERN_CELLS * cellWidth;
  const place = useAnimatedStyle(() => ({
    transform: [{ translateX: (Math.floor(scrollX.get() / week) - 1) * week }],
  }));
  return (
    <Animated.View style={[styles.grid, place]} pointerEvents="none">
      {Array.from({ length: 4 * PATTERN_CELLS }, (_, cell) => (
        <View
          key={cell}
          style={[
            styles.cell,
            { width: cellWidth, borderRightColor: `${bg.bgColorTertiary}80` },
            isWeekend(timeline, cell) && styles.weekend,
          ]}
        />
      ))}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  grid: { position: 'absolute', top: 0, bottom: 0, left: 0, flexDirection: 'row' },
  cell: { borderRightWidth: 1 },
  weekend: { backgroundColor: 'rgba(255, 255, 255, 0.05)' },
});
