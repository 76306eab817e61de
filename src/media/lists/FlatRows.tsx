import { FlashList, type ViewToken } from '@shopify/flash-list';
import type { ReactElement, ReactNode } from 'react';
import type {
  ScrollView,
  ScrollViewProps,
  StyleProp,
  ViewabilityConfig,
  ViewStyle,
} from 'react-native';
import type { AnimatedRef } from 'react-native-reanimated';
import type { PagedView } from './PagedFrame';
import type { Listed } from './paging/rows';
import { SCROLLING, STAY_AT_TOP } from './pull/use-scroller';

export type ViewableRows<Row> = { viewableItems: ViewToken<Row>[]; changed: ViewToken<Row>[] };

export type RowsProps<Row> = Pick<
  ScrollViewProps,
  'onScroll' | 'scrollEnabled' | 'stickyHeaderIndices'
> & {
  renderItem: (row: Row, index: number) => ReactNode;
  /** Above the first row, and scrolls with it. */
  ListHeaderComponent?: ReactElement | null;
  viewabilityConfig?: ViewabilityConfig;
  onViewableItemsChanged?: (rows: ViewableRows<Row>) => void;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

type Props<Row> = RowsProps<Row> & { view: PagedView<Row>; scroller: AnimatedRef<ScrollView> };

const toRow = <Row,>({ item, ...token }: ViewToken<Listed<Row>>): ViewToken<Row> => ({
  ...token,
  item: item.row,
});

/** The rows of a paged list, one below the other. Rows that scroll out of sight lend their views to others. */
export function FlatRows<Row>({ view, scroller, renderItem, ...props }: Props<Row>) {
  const { onViewableItemsChanged } = props;
  return (
    <FlashList
      {...view}
      {...SCROLLING}
      maintainVisibleContentPosition={STAY_AT_TOP}
      ref={list => void scroller(list?.getNativeScrollRef())}
      renderItem={({ item }) => <>{renderItem(item.row, item.index)}</>}
      ListHeaderComponent={props.ListHeaderComponent}
      stickyHeaderIndices={props.stickyHeaderIndices}
      viewabilityConfig={props.viewabilityConfig}
      onViewableItemsChanged={
        onViewableItemsChanged &&
        (({ viewableItems, changed }) =>
          onViewableItemsChanged({
            viewableItems: viewableItems.map(toRow),
            changed: changed.map(toRow),
          }))
      }
      contentContainerStyle={props.contentContainerStyle}
      scrollEnabled={props.scrollEnabled}
      onScroll={props.onScroll}
    />
  );
}
