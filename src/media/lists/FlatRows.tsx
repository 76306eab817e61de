import { FlashList, type ViewToken } from '@shopify/flash-list';
import { useEffect, useEffectEvent, useRef, type ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type ScrollView,
  type ScrollViewProps,
  type StyleProp,
  type ViewabilityConfig,
  type ViewStyle,
} from 'react-native';
import type { AnimatedRef } from 'react-native-reanimated';
import { RowScope } from '@/core/hooks/row-state';
import type { PagedView } from './PagedFrame';
import type { Listed } from './paging/rows';
import { SCROLLING, STAY_AT_TOP } from './pull/use-scroller';

export type ViewableRows<Row> = { viewableItems: ViewToken<Row>[]; changed: ViewToken<Row>[] };

export type RowsProps<Row> = Pick<
  ScrollViewProps,
  'keyboardShouldPersistTaps' | 'onScroll' | 'scrollEnabled' | 'stickyHeaderIndices'
> & {
  /** Rows are recycled when they scroll off screen: use `useRowState` in place of `useState`. */
  renderItem: (row: Row, index: number) => ReactNode;
  viewabilityConfig?: ViewabilityConfig;
  onViewableItemsChanged?: (rows: ViewableRows<Row>) => void;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

type Props<Row> = RowsProps<Row> & { view: PagedView<Row>; scroller: AnimatedRef<ScrollView> };

/**
 * Reports the rows that become visible or hidden. FlashList compares them by index only, so it would miss a
 * row that moves up after another one was removed.
 */
const useViewableRows = <Row,>(
  data: readonly Listed<Row>[],
  onChange: RowsProps<Row>['onViewableItemsChanged'],
) => {
  /** Indices of the visible rows. */
  const places = useRef<readonly number[]>([]);
  const seen = useRef(new Map<string, ViewToken<Row>>());

  const update = () => {
    if (!onChange) return;
    const timestamp = Date.now();
    const now = new Map(
      places.current.flatMap(place => {
        const listed = data[place];
        if (!listed) return [];
        const { key, row: item, index } = listed;
        return [[key, { item, key, index, isViewable: true, timestamp }] as const];
      }),
    );
    const shown = [...now.values()].filter(({ key }) => !seen.current.has(key));
    const hidden = [...seen.current.values()].filter(({ key }) => !now.has(key));
    seen.current = now;
    if (!shown.length && !hidden.length) return;
    const changed = [...shown, ...hidden.map(token => ({ ...token, isViewable: false }))];
    onChange({ viewableItems: [...now.values()], changed });
  };
  const updateRows = useEffectEvent(update);
  useEffect(() => updateRows(), [data]);

  return (tokens: readonly { index: number | null }[]) => {
    places.current = tokens.flatMap(({ index }) => (index === null ? [] : [index]));
    update();
  };
};

/** Rows of a paged list in a single column. */
export function FlatRows<Row>({ view, scroller, renderItem, ...props }: Props<Row>) {
  const { onViewableItemsChanged } = props;
  const updateViewable = useViewableRows(view.data, onViewableItemsChanged);
  // FlashList ignores the container's gap, so it is rendered as separators
  const { gap, rowGap = gap, ...container } = StyleSheet.flatten(props.contentContainerStyle) ?? {};
  return (
    <FlashList
      {...view}
      {...SCROLLING}
      maintainVisibleContentPosition={STAY_AT_TOP}
      ref={list => void scroller(list?.getNativeScrollRef())}
      renderItem={({ item }) => (
        <RowScope name={item.key}>{renderItem(item.row, item.index)}</RowScope>
      )}
      ItemSeparatorComponent={
        rowGap ? () => <View style={{ height: Number(rowGap) }} /> : undefined
      }
      stickyHeaderIndices={props.stickyHeaderIndices}
      viewabilityConfig={props.viewabilityConfig}
      onViewableItemsChanged={
        onViewableItemsChanged && (({ viewableItems }) => updateViewable(viewableItems))
      }
      contentContainerStyle={container}
      keyboardShouldPersistTaps={props.keyboardShouldPersistTaps}
      scrollEnabled={props.scrollEnabled}
      onScroll={props.onScroll}
    />
  );
}
