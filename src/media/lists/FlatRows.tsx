import { FlashList, type ViewToken } from '@shopify/flash-list';
import { useEffect, useEffectEvent, useRef, type ReactElement, type ReactNode } from 'react';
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
  'onScroll' | 'scrollEnabled' | 'stickyHeaderIndices'
> & {
  /** Rows that scroll out of sight lend their views to others: see `useRowState` for what one remembers. */
  renderItem: (row: Row, index: number) => ReactNode;
  /** Above the first row, and scrolls with it. */
  ListHeaderComponent?: ReactElement | null;
  viewabilityConfig?: ViewabilityConfig;
  onViewableItemsChanged?: (rows: ViewableRows<Row>) => void;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

type Props<Row> = RowsProps<Row> & { view: PagedView<Row>; scroller: AnimatedRef<ScrollView> };

/**
 * Tells which rows come into sight and which go. The list itself compares places: a row that moves up when
 * another one is removed would never be told.
 */
const useRowsInSight = <Row,>(
  data: readonly Listed<Row>[],
  tell: RowsProps<Row>['onViewableItemsChanged'],
) => {
  const places = useRef<readonly number[]>([]);
  const seen = useRef(new Map<string, ViewToken<Row>>());

  const look = () => {
    if (!tell) return;
    const timestamp = Date.now();
    const now = new Map(
      places.current.flatMap(place => {
        const listed = data[place];
        if (!listed) return [];
        const { key, row: item, index } = listed;
        return [[key, { item, key, index, isViewable: true, timestamp }] as const];
      }),
    );
    const come = [...now.values()].filter(({ key }) => !seen.current.has(key));
    const gone = [...seen.current.values()].filter(({ key }) => !now.has(key));
    seen.current = now;
    if (!come.length && !gone.length) return;
    const changed = [...come, ...gone.map(token => ({ ...token, isViewable: false }))];
    tell({ viewableItems: [...now.values()], changed });
  };
  const lookAgain = useEffectEvent(look);
  useEffect(() => lookAgain(), [data]);

  return (tokens: readonly { index: number | null }[]) => {
    places.current = tokens.flatMap(({ index }) => (index === null ? [] : [index]));
    look();
  };
};

/** The rows of a paged list, one below the other. */
export function FlatRows<Row>({ view, scroller, renderItem, ...props }: Props<Row>) {
  const { onViewableItemsChanged } = props;
  const see = useRowsInSight(view.data, onViewableItemsChanged);
  // the rows stand apart from each other, where a gap of the container does nothing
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
      ListHeaderComponent={props.ListHeaderComponent}
      stickyHeaderIndices={props.stickyHeaderIndices}
      viewabilityConfig={props.viewabilityConfig}
      onViewableItemsChanged={onViewableItemsChanged && (({ viewableItems }) => see(viewableItems))}
      contentContainerStyle={container}
      scrollEnabled={props.scrollEnabled}
      onScroll={props.onScroll}
    />
  );
}
