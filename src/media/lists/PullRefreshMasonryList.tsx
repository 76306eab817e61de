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
  Pick<FlashListProps<Row>, 'scrollEnabled'> & {
    ref?: Ref<RowsHandle<Row>>;
    /** Cells are recycled when they scroll off screen: use `useRowState` in place of `useState`. */
    renderItem: (item: Row, index: number) => ReactNode;
    /**
     * Gets the items from the response. Default: its `records`. An item with a `height` gets a cell of that
     * height, which avoids layout jumps.
     */
    resolveData?: (data: Data) => Row[] | Promise<Row[]>;
    /** Called with the items of the first load and of each refresh. */
    onLoadEnd?: (items: Row[]) => void;
    /** Called when the user reloads the list, by pulling or with the reload button. */
    onRefresh?: () => void;
    /** Shows the loading animation instead of the list. */
    loading?: boolean;
    numColumns?: number;
    columnGap?: number;
    rowGap?: number;
    paddingLeft?: number;
    paddingRight?: number;
    /** Cells are only recycled for items of the same type. */
    getItemType?: (item: Row) => string;
    contentContainerStyle?: StyleProp<ViewStyle>;
  };

/** Like `PullRefreshList`, with cards of different heights in columns. */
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
      ListHeaderComponent={props.ListHeaderComponent}
      requests={props.requests}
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
          contentContainerStyle={[{ paddingLeft, paddingRight }, props.contentContainerStyle]}
          scrollEnabled={props.scrollEnabled}
          decelerationRate={system.os === 'android' ? 0.991 : 'normal'}
        />
      )}
    </PagedFrame>
  );
}
