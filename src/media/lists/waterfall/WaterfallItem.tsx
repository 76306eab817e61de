/*
 * Places one cell at its computed position and reports its real height back, from which the
 * columns are then laid out again.
 */
import { memo, type ReactNode } from 'react';
import { View } from 'react-native';
import { RowScope } from '@/core/hooks/row-state';
import { placed, type Cell, type Placed } from './place';

type Props<Item> = Cell<Item> & {
  name: string;
  renderItem: (item: Placed<Item>, index: number) => ReactNode;
  measure: (name: string, height: number) => void;
};

function WaterfallItemInner<Item>({ name, renderItem, measure, ...cell }: Props<Item>) {
  const { x, y, width, index } = cell;
  // No height is set, so `onLayout` reports the content's own height. `placed` spreads the
  // position last, so it overrides item fields of the same name.
  return (
    <View
      style={{ position: 'absolute', left: x, top: y, width }}
      onLayout={({ nativeEvent }) => measure(name, nativeEvent.layout.height)}
    >
      <RowScope name={name}>{renderItem(placed(cell), index)}</RowScope>
    </View>
  );
}

/** Positioned cell, memoised so that it only re-renders when its item or position changes. */
export const WaterfallItem = memo(WaterfallItemInner) as typeof WaterfallItemInner;
