import { FlashList, type FlashListProps, type ViewToken } from '@shopify/flash-list';
import { useImperativeHandle, type ReactNode, type Ref } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useSharedValue, type SharedValue } from 'react-native-reanimated';
import type { ApiResponse } from '@/core/request/result';
import { PagedFrame, type FrameProps } from './PagedFrame';
import type { Listed } from './paging/rows';
import { sourceOf, type RowOf, type SourceProps } from './paging/source';
import { usePaging, type RowsHandle } from './paging/use-paging';
import { SCROLLING, useScroller } from './pull/use-scroller';

export type PullRefreshListHandle<Row> = RowsHandle<Row> & {
  /** Scrolls until so many points of the content lie above the list; at once only if `animated` is false. */
  scrollToOffset: (to: { offset: number; animated?: boolean }) => void;
};

export type ViewableRows<Row> = { viewableItems: ViewToken<Row>[]; changed: ViewToken<Row>[] };

type Props<Query, Data, Row> = SourceProps<Query, Data, Row> &
  FrameProps &
  Pick<
    FlashListProps<Row>,
    | 'ListHeaderComponent'
    | 'onScroll'
    | 'scrollEnabled'
    | 'stickyHeaderIndices'
    | 'viewabilityConfig'
  > & {
    ref?: Ref<PullRefreshListHandle<Row>>;
    renderItem: (row: Row, index: number) => ReactNode;
    /** The rows of an answer; by default the `records` of its page. */
    resolveData?: (answer: ApiResponse<Data>) => Row[];
    /** Told the rows of each page, but not those that new filters bring. */
    onLoadEnd?: (rows: Row[]) => void;
    onViewableItemsChanged?: (rows: ViewableRows<Row>) => void;
    /** Receives how far the list is scrolled. */
    scrollY?: SharedValue<number>;
    contentContainerStyle?: StyleProp<ViewStyle>;
  };

const toRow = <Row,>(token: ViewToken<Listed<Row>>): ViewToken<Row> => ({
  ...token,
  item: token.item.row,
});

/**
 * Shows the records of a paged function of a server interface, page after page. A pull loads them anew.
 *
 * ```tsx
 * <PullRefreshList
 *   api={getOrderPage}
 *   params={{ status }}
 *   renderItem={order => <OrderCard order={order} />}
 * />
 * ```
 */
export function PullRefreshList<Query, Data, Row extends object = RowOf<Data>>(
  props: Props<Query, Data, Row>,
) {
  const { ref, renderItem, onLoadEnd, onViewableItemsChanged, contentContainerStyle } = props;
  const ownScrollY = useSharedValue(0);
  const scrollY = props.scrollY ?? ownScrollY;
  const list = usePaging(
    sourceOf(props, { distinct: true, onFirstPage: onLoadEnd, onNextPage: onLoadEnd }),
  );
  const scroller = useScroller(scrollY, !list.initialLoading);

  useImperativeHandle(ref, () => ({
    ...list.handle,
    scrollToOffset: ({ offset, animated = true }) =>
      scroller.current?.scrollTo({ y: offset, animated }),
  }));

  const { paddingTop } = StyleSheet.flatten(contentContainerStyle) ?? {};
  const top = typeof paddingTop === 'number' ? paddingTop : 0;
  return (
    <PagedFrame
      list={list}
      scrollY={scrollY}
      top={top}
      loadingTop={top + 60}
      emptyText={props.emptyText}
      EmptyComponent={props.EmptyComponent}
      noMoreText={props.noMoreText}
      style={props.style}
    >
      {view => (
        <FlashList
          {...view}
          ref={flashList => void scroller(flashList?.getNativeScrollRef())}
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
          contentContainerStyle={contentContainerStyle}
          scrollEnabled={props.scrollEnabled}
          onScroll={props.onScroll}
          {...SCROLLING}
        />
      )}
    </PagedFrame>
  );
}
