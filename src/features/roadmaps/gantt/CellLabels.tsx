import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnimatedReaction, type SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { ThemeAppText } from '@/ui/theme/components';
import { PATTERN_CELLS } from './Grid';
import type { Timeline } from './timeline';

type Props = { timeline: Timeline; scrollX: SharedValue<number> };

/** Day or month labels above the chart. Only those near the visible part are rendered. */
export function CellLabels({ timeline, scrollX }: Props) {
  const { cells, cellWidth, today } = timeline;
  const [week, setWeek] = useState(0);
  useAnimatedReaction(
    () => Math.floor(scrollX.get() / cellWidth / PATTERN_CELLS),
    (now, before) => {
      if (now !== before) scheduleOnRN(setWeek, now);
    },
    [cellWidth],
  );
  const first = Math.max(0, (week - 1) * PATTERN_CELLS);
  return (
    <View style={styles.row}>
      {cells.slice(first, (week + 3) * PATTERN_CELLS).map(({ label }, place) => (
        <ThemeAppText
          key={first + place}
          fontSize={12}
          tone="secondary"
          color={first + place === today ? '#FF5C5C' : undefined}
          style={[styles.label, { left: (first + place) * cellWidth, width: cellWidth }]}
        >
          {label}
        </ThemeAppText>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: 40 },
  label: { position: 'absolute', top: 13, textAlign: 'center' },
});
