import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { useImperativeHandle, type ReactNode, type Ref } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { RowScope } from '@/core/hooks/row-state';
import type { PageQuery } from '@/core/request/pages';
import { system } from '@/device/system';
import { PagedFrame, type FrameProps } from './PagedFrame';
import { sourceOf, type RowOf, type SourceProps } from './paging/source';
import { usePaging, type RowsHandle } from './paging/use-paging';
import { SCROLLING, STAY_AT_TOP, useScroller } from './pull/use-scroller';

type Props<Query, Data, Row> = SourceProps<Query, Data, Row> &
  FrameProps &
  Pick<FlashListProps<Row>, 'ListHeaderComponent' | 'scrollEnabled'> & {
    ref?: Ref<RowsHandle<Row>>;
    /** Cells that scroll out of sight lend their views to others: see `useRowState` for what one remembers. */
    renderItem: (item: Row, index: number) => ReactNode;
    /**
     * The items of an answer; by default the `records` of its page. One with a `height` gets a cell of that
     * height, and so stands in its place at once.
     */
    resolveData?: (data: Data) => Row[] | Promise<Row[]>;
    /** Told the items of the first load and of each refresh. */
    onLoadEnd?: (items: Row[]) => void;
    /** Called when the user has the list read again, by a pull or by the button in place of its rows. */
    onRefresh?: () => void;
    /** Keeps the view of the first load in place of the list. */
    loading?: boolean;
    numColumns?: number;
    /** Between the cards of one row. */
    columnGap?: number;
    /** Under every card. */
    rowGap?: number;
    paddingLeft?: number;
    paddingRight?: number;
    /** Only cells of the same type take one another's place as they scroll out of sight. */
    getItemType?: (item: Row) => string;
    contentContainerStyle?: StyleProp<ViewStyle>;
  };

/** The paged list with its items in columns, one below the other as their heights allow. */
export function PullRefreshMasonryList<
  Query = PageQuery,
  Data = unknown,
  Row extends { height?: number } = RowOf<Data>,
>(props: Props<Query, Data, Row>) {
  const { ref, renderItem, getItemType, numColumns = 2, columnGap = 10, rowGap = 10 } = props;
  const { paddingLeft, paddingRight, onRefresh, onLoadEnd } = props;
  const scrollY = useSharedValue(0);
  const list = usePaging(sourceOf(props, { distinct: false, onRefresh, onFirstPage: onLoadEnd }));
  const initialLoading = list.initialLoading || props.loading === true;
  const scroller = useScroller(scrollY, !initialLoading);
  useImperativeHandle(ref, () => list.handle);

  return (
    <PagedFrame
      list={{ ...list, initialLoading }}
      scrollY={scrollY}
      emptyText={props.emptyText}
      EmptyComponent={props.EmptyComponent}
      noMoreText={props.noMoreText}
      style={props.style}
    >
      {view => (
        <FlashList
          {...view}
          {...SCROLLING}
          maintainVisibleContentPosition={STAY_AT_TOP}
          ref={flashList => void scroller(flashList?.getNativeScrollRef())}
          masonry
          numColumns={numColumns}
          getItemType={getItemType && (({ row }) => getItemType(row))}
          renderItem={({ item: { key, row, index } }) => (
            <View style={{ paddingHorizontal: columnGap / 2, paddingBottom: rowGap }}>
              <View style={{ height: row.height }}>
                <RowScope name={key}>{renderItem(row, index)}</RowScope>
              </View>
            </View>
          )}
          ListHeaderComponent={props.ListHeaderComponent}
          contentContainerStyle={[{ paddingLeft, paddingRight }, props.contentContainerStyle]}
          scrollEnabled={props.scrollEnabled}
          decelerationRate={system.os === 'android' ? 0.991 : 'normal'}
        />
      )}
    </PagedFrame>
  );
}
