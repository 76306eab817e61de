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
  /** Scrolls to an offset, with an animation unless `animated` is false. */
  scrollToOffset: (to: { offset: number; animated?: boolean }) => void;
};

type Props<Query, Data, Row> = SourceProps<Query, Data, Row> &
  FrameProps &
  RowsProps<Row> &
  ColumnProps & {
    ref?: Ref<PullRefreshListHandle<Row>>;
    /** Gets the rows from the response. Default: its `records`. */
    resolveData?: (data: Data) => Row[];
    /** Called with the rows of each loaded page, except the first page after a change of the filters. */
    onLoadEnd?: (rows: Row[]) => void;
    /** "waterfall" arranges the rows in columns, each row below the shortest column. */
    layoutType?: 'list' | 'waterfall';
    /** Ends the list after the number of pages in the response, not after a page with fewer rows. */
    counted?: boolean;
    /** Set to the scroll offset of the list. */
    scrollY?: SharedValue<number>;
  };

/**
 * List that loads the records of a paged endpoint while the user scrolls, with pull to refresh.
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
  const { ref, layoutType, counted, onLoadEnd, ...shown } = props;
  const ownScrollY = useSharedValue(0);
  const scrollY = props.scrollY ?? ownScrollY;
  const list = usePaging(
    sourceOf(props, { distinct: true, counted, onFirstPage: onLoadEnd, onNextPage: onLoadEnd }),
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
