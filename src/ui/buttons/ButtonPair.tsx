import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type Props = {
  /** Between the two. */
  gap: number;
  /** Buttons with `fill`. */
  children: readonly [ReactNode, ReactNode];
};

/** Two buttons, each half as wide as the row. If the text of one needs more, each gets a row of its own. */
export function ButtonPair({ gap, children }: Props) {
  const half = [styles.half, { paddingHorizontal: gap / 2 }];
  return (
    // the space between them belongs to the halves, which then fill the row exactly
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
