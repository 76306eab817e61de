import type { ReactNode } from 'react';
import {
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { RowsScope } from '@/core/hooks/row-state';
import { RefreshControl } from '@/device/RefreshControl';
import { useTheme } from '@/ui/theme/theme';
import { idOf } from './paging/rows';
import { WaterfallItem } from './waterfall/WaterfallItem';
import {
  bottomOf,
  columnWidth,
  estimateHeight,
  placed,
  placeInColumns,
  type Placed,
} from './waterfall/place';
import { useHeights } from './waterfall/use-heights';
import { useScrollWindow } from './waterfall/use-scroll-window';

type Props<Item> = {
  data?: readonly Item[];
  /** Field with the unique id of an item. Default: "id". */
  keyName?: keyof NoInfer<Item> & string;
  numColumns?: number;
  columnGap?: number;
  rowGap?: number;
  /**
   * Padding of the parent, which is subtracted from the width of the window to get the width of the columns.
   * The list itself adds no padding.
   */
  paddingLeft?: number;
  paddingRight?: number;
  renderItem: (item: Placed<Item>, index: number) => ReactNode;
  renderHeader?: ReactNode;
  renderFooter?: (last: Placed<Item> | undefined) => ReactNode;
  /** Called when the user has scrolled close to the end. */
  onLoadMore?: () => void;
  refreshing?: boolean;
  onRefresh?: () => void;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** Set it to false inside another scroll view. */
  scrollEnabled?: boolean;
  directionalLockEnabled?: boolean;
};

const NOTHING: readonly never[] = [];

/** List of given items in columns, each item below the shortest column. It doesn't load anything itself. */
export function WaterfallList<Item extends object>(props: Props<Item>) {
  const { data = NOTHING, keyName = 'id', numColumns = 2, columnGap = 8, rowGap = 8 } = props;
  const { paddingLeft = 8, paddingRight = 8, scrollEnabled = true, renderItem } = props;
  const { primary, bg } = useTheme();
  const { width } = useWindowDimensions();
  const { measuredHeights, measure } = useHeights();
  const { events, isNear } = useScrollWindow({
    count: data.length,
    threshold: 0.1,
    onEndReached: props.onLoadMore,
  });

  const keyOf = (item: Item, index: number) => String(idOf(item, keyName) ?? `place ${index}`);
  const columns = {
    count: numColumns,
    width: width - paddingLeft - paddingRight,
    columnGap,
    rowGap,
  };
  const cells = placeInColumns(
    data,
    (item, index) =>
      measuredHeights.get(keyOf(item, index)) || estimateHeight(item, columnWidth(columns)),
    columns,
  );
  const last = cells.at(-1);
  const content = (
    <RowsScope>
      {props.renderHeader}
      <View style={{ height: bottomOf(cells) }}>
        {cells.map(cell => {
          const key = keyOf(cell.item, cell.index);
          // inside another scroll view, the visible part is unknown, so all items are rendered
          if (scrollEnabled && !isNear(cell)) return null;
          return <WaterfallItem key={key} name={key} {...cell} {...{ renderItem, measure }} />;
        })}
      </View>
      <View style={styles.footer}>{props.renderFooter?.(last && placed(last))}</View>
    </RowsScope>
  );
  if (!scrollEnabled) {
    // in browsers, even a disabled scroll view would block touches from the outer one
    return <View style={[{ width }, props.style, props.contentContainerStyle]}>{content}</View>;
  }
  return (
    <ScrollView
      {...events}
      style={[{ width }, props.style]}
      contentContainerStyle={[styles.content, { width }, props.contentContainerStyle]}
      directionalLockEnabled={props.directionalLockEnabled ?? true}
      scrollEventThrottle={16}
      refreshControl={
        props.onRefresh && (
          <RefreshControl
            refreshing={props.refreshing ?? false}
            onRefresh={props.onRefresh}
            title="下拉刷新"
            titleColor={primary}
            tintColor={primary}
            colors={[primary]}
            progressBackgroundColor={bg.bgColorSecondary}
          />
        )
      }
    >
      {content}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { minHeight: '100%' },
  footer: { width: '100%', alignItems: 'center' },
});
