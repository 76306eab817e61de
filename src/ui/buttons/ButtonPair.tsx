import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type Props = {
  /** Space between the buttons. */
  gap: number;
  /** Buttons with `fill`. */
  children: readonly [ReactNode, ReactNode];
};

/** Two buttons of equal width in a row. If a text needs more space, they are stacked. */
export function ButtonPair({ gap, children }: Props) {
  const half = [styles.half, { paddingHorizontal: gap / 2 }];
  return (
    // each half pads its button by half the gap; the margin removes the outer padding
    <View style={[styles.row, { marginHorizontal: -gap / 2 }]}>
      <View style={half}>{children[0]}</View>
      <View style={half}>{children[1]}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 16 },
  half: { flexGrow: 1, minWidth: '50%' },
});
