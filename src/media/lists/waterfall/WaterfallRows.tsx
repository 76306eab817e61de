/*
 * Lays out rows in columns of uneven height inside a scroll view. Cells are first placed with an
 * assumed height; each `WaterfallItem` then reports its real one through `measure`, which changes
 * the state and places the cells again. `useScrollWindow` receives the scroll view's events and
 * asks for the next page near the end.
 */
import { useState, type PropsWithChildren } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
  type AnimatedRef,
} from 'react-native-reanimated';
import type { RowsProps } from '../FlatRows';
import type { PagedView } from '../PagedFrame';
import { SCROLLING } from '../pull/use-scroller';
import { WaterfallItem } from './WaterfallItem';
import { bottomOf, placeInColumns, UNKNOWN_HEIGHT } from './place';
import { useHeights } from './use-heights';
import { useScrollWindow } from './use-scroll-window';

export type ColumnProps = {
  numColumns?: number;
  columnGap?: number;
  rowGap?: number;
  paddingLeft?: number;
  paddingRight?: number;
};

type Props<Row> = ColumnProps &
  RowsProps<Row> & {
    view: PagedView<Row>;
    scroller: AnimatedRef<ScrollView>;
    pageSize?: number;
  };

/** Rows of a paged list in columns, positioned by their measured heights. */
export function WaterfallRows<Row extends object>({ scroller, view, ...props }: Props<Row>) {
  const { pageSize = 20, renderItem, onScroll } = props;
  const { numColumns = 2, columnGap = 10, rowGap = 10, paddingLeft = 0, paddingRight = 0 } = props;
  // The window's width serves as a first guess until `onLayout` gives the real one.
  const [listWidth, setListWidth] = useState(useWindowDimensions().width);
  // Changes of up to 1 point keep the same map, so rounding in the layout doesn't cause another
  // render.
  const { measuredHeights, measure } = useHeights(1);
  const { events } = useScrollWindow({
    count: view.data.length,
    threshold: view.onEndReachedThreshold,
    onEndReached: view.onEndReached,
  });

  // With a width of 375 and the default gaps, the columns are 182.5 wide and start at 0 and 192.5.
  // A measured height of 0 also falls back to `UNKNOWN_HEIGHT`.
  const cells = placeInColumns(view.data, ({ key }) => measuredHeights.get(key) || UNKNOWN_HEIGHT, {
    count: numColumns,
    width: listWidth - paddingLeft - paddingRight,
    columnGap,
    rowGap,
    left: paddingLeft,
  });
  // Hides the footer while the first page is still being measured and moving. With a `pageSize` of
  // 20, the 21st cell ends the waiting, so later pages don't hide it again. An empty list counts
  // as settled.
  const isSettled =
    cells.length > pageSize || cells.every(({ item }) => measuredHeights.has(item.key));
  // Absolutely positioned cells add no height to their parent, so the view around them gets an
  // explicit one.
  return (
    <ScrollView
      {...SCROLLING}
      {...events}
      ref={scroller}
      contentContainerStyle={props.contentContainerStyle}
      scrollEnabled={props.scrollEnabled}
      stickyHeaderIndices={props.stickyHeaderIndices}
      onLayout={event => {
        // This handler replaces the one spread from `events`, so it has to call it. Otherwise the
        // visible height would stay 0 and the end would go undetected.
        setListWidth(event.nativeEvent.layout.width);
        events.onLayout(event);
      }}
      onScroll={event => {
        events.onScroll(event);
        onScroll?.(event);
      }}
    >
      {view.ListHeaderComponent}
      {cells.length === 0 && view.ListEmptyComponent}
      <View style={{ height: bottomOf(cells) + rowGap }}>
        {cells.map(({ item: { key, row }, ...place }) => (
          <WaterfallItem
            key={key}
            name={key}
            {...place}
            item={row}
            measure={measure}
            renderItem={(item, index) => (
              <Entering index={index}>{renderItem(item, index)}</Entering>
            )}
          />
        ))}
      </View>
      <View style={{ opacity: isSettled ? 1 : 0 }}>{view.ListFooterComponent}</View>
    </ScrollView>
  );
}

/** Fades a cell in from below after its layout, staggered in groups of ten. */
function Entering({ index, children }: PropsWithChildren<{ index: number }>) {
  const shown = useSharedValue(0);
  // A transform doesn't affect layout, so the measured height is right even during the animation.
  const rise = useAnimatedStyle(() => ({
    opacity: shown.get(),
    transform: [{ translateY: interpolate(shown.get(), [0, 1], [50, 0]) }],
  }));
  // Cell 3 waits 240 ms, cell 9 waits 720 ms and cell 10 starts at 0 again.
  return (
    <Animated.View
      style={rise}
      onLayout={() => shown.set(withDelay((index % 10) * 80, withTiming(1, { duration: 400 })))}
    >
      {children}
    </Animated.View>
  );
}
