import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { useSharedValue, type SharedValue } from 'react-native-reanimated';
import type { PageQuery } from '@/core/request/pages';
import { FlatRows, type RowsProps } from './FlatRows';
import { PagedFrame, type FrameProps } from './PagedFrame';
import { sourceOf, type RowOf, type SourceProps } from './paging/source';
import { usePaging, type RowsHandle } from './paging/use-paging';
import { useScroller } from './pull/use-scroller';
import { WaterfallRows, type ColumnProps } from './waterfall/WaterfallRows';

export type PullRefreshListHandle<Row> = RowsHandle<Row> & {
  /** Scrolls until so many points of the content lie above the list; at once only if `animated` is false. */
  scrollToOffset: (to: { offset: number; animated?: boolean }) => void;
};

type Props<Query, Data, Row> = SourceProps<Query, Data, Row> &
  FrameProps &
  RowsProps<Row> &
  ColumnProps & {
    ref?: Ref<PullRefreshListHandle<Row>>;
    /** The rows of its `data`; by default the `records` of its page. */
    resolveData?: (data: Data) => Row[];
    /** Told the rows of each page, but not those that new filters bring. */
    onLoadEnd?: (rows: Row[]) => void;
    /** "waterfall": the rows stand in columns, each under the shortest one. */
    layoutType?: 'list' | 'waterfall';
    /** Receives how far the list is scrolled. */
    scrollY?: SharedValue<number>;
  };

/**
 * Shows the records of a paged function of a server interface, page after page. A pull reloads them.
 *
 * ```tsx
 * <PullRefreshList
 *   api={getOrderPage}
 *   params={{ status }}
 *   renderItem={order => <OrderCard order={order} />}
 * />
 * ```
 */
export function PullRefreshList<
  Query = PageQuery,
  Data = unknown,
  Row extends object = RowOf<Data>,
>(props: Props<Query, Data, Row>) {
  const { ref, layoutType, onLoadEnd, ...shown } = props;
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

  const { paddingTop } = StyleSheet.flatten(props.contentContainerStyle) ?? {};
  const top = typeof paddingTop === 'number' ? paddingTop : 0;
  const Rows = layoutType === 'waterfall' ? WaterfallRows : FlatRows;
  return (
    <PagedFrame {...shown} list={list} scrollY={scrollY} top={top}>
      {view => <Rows {...shown} view={view} scroller={scroller} />}
    </PagedFrame>
  );
}
