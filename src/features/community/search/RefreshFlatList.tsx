import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import {
  FlatList,
  StyleSheet,
  type FlatListProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { log } from '@/core/log';
import { RefreshControl } from '@/device/RefreshControl';
import { useTheme } from '@/ui/theme/theme';
import { Empty } from '@/ui/widgets/Empty';
import { LoadMoreFooter, LoadMoreStatus, type LoadMoreWords } from './LoadMoreFooter';

export type RefreshFlatListHandle = { scrollToTop: () => void };

type Loading = {
  onLoadMore?: () => Promise<unknown>;
  /** Whether there are further pages. */
  hasMore?: boolean;
  loadMoreStatus?: LoadMoreStatus;
  /** False disables paging and hides the footer. */
  enableLoadMore?: boolean;
};

type Props<Row> = Omit<FlatListProps<Row>, 'data' | 'onRefresh'> &
  Loading &
  LoadMoreWords & {
    ref?: Ref<RefreshFlatListHandle>;
    data: readonly Row[];
    onRefresh?: () => Promise<unknown>;
    enableRefresh?: boolean;
    emptyText?: string;
    refreshColors?: string[];
    refreshTintColor?: string;
    containerStyle?: StyleProp<ViewStyle>;
    emptyContainerStyle?: StyleProp<ViewStyle>;
  };

/** List for screens that do their own paging. Calls `onLoadMore` at its end, and shows the state in a footer. */
export function RefreshFlatList<Row>(props: Props<Row>) {
  const { primary, bg } = useTheme();
  const {
    ref,
    data,
    onRefresh,
    onLoadMore,
    hasMore = true,
    loadMoreStatus = LoadMoreStatus.IDLE,
    enableRefresh = true,
    enableLoadMore = true,
    emptyText = '暂无数据',
    refreshColors = [primary],
    refreshTintColor = primary,
    containerStyle,
    emptyContainerStyle,
    ...others
  } = props;
  const list = useRef<FlatList<Row>>(null);
  useImperativeHandle(ref, () => ({
    scrollToTop: () => list.current?.scrollToOffset({ offset: 0 }),
  }));
  const refreshing = useRefresh(onRefresh);
  const more = useLoadMore(data.length, { onLoadMore, hasMore, loadMoreStatus, enableLoadMore });

  return (
    <FlatList
      alwaysBounceVertical
      overScrollMode="always"
      showsVerticalScrollIndicator={false}
      onEndReachedThreshold={0.01}
      {...others}
      ref={list}
      data={data}
      style={[containerStyle, props.style]}
      contentContainerStyle={[styles.content, props.contentContainerStyle]}
      onEndReached={more.load}
      refreshControl={
        enableRefresh ? (
          <RefreshControl
            refreshing={refreshing.busy}
            onRefresh={refreshing.run}
            title="下拉刷新"
            titleColor={refreshTintColor}
            tintColor={refreshTintColor}
            colors={refreshColors}
            progressBackgroundColor={bg.bgColorSecondary}
          />
        ) : undefined
      }
      ListEmptyComponent={<Empty desc={emptyText} style={[styles.empty, emptyContainerStyle]} />}
      ListFooterComponent={
        enableLoadMore && data.length > 0 ? (
          <LoadMoreFooter
            {...others}
            status={more.loading ? LoadMoreStatus.LOADING : loadMoreStatus}
          />
        ) : null
      }
    />
  );
}

const useRefresh = (onRefresh: Props<never>['onRefresh']) => {
  const [busy, setBusy] = useState(false);
  const run = async () => {
    if (!onRefresh) return;
    setBusy(true);
    try {
      await onRefresh();
    } catch (error) {
      log('Refresh error:', error);
    }
    setBusy(false);
  };
  return { busy, run };
};

const THROTTLE_MS = 500;
/** Time after a load during which the list may still report its previous end. */
const COOLDOWN_MS = 100;

const STATUSES_WITHOUT_LOAD: readonly (LoadMoreStatus | undefined)[] = [
  LoadMoreStatus.LOADING,
  LoadMoreStatus.NO_MORE_DATA,
];

/** Loads the next page only once, although lists report their end repeatedly. */
const useLoadMore = (count: number, { onLoadMore, ...state }: Loading) => {
  const [loading, setLoading] = useState(false);
  const lock = useRef({ closed: false, since: 0 });
  useEffect(() => {
    lock.current.closed = false;
  }, [count]);

  const load = async () => {
    const now = Date.now();
    if (now - lock.current.since < THROTTLE_MS || lock.current.closed || count === 0) return;
    if (!onLoadMore || !state.enableLoadMore || !state.hasMore || loading) return;
    if (STATUSES_WITHOUT_LOAD.includes(state.loadMoreStatus)) return;
    lock.current = { closed: true, since: now };
    setLoading(true);
    try {
      await onLoadMore();
    } catch (error) {
      log('Load more error:', error);
    }
    setLoading(false);
    setTimeout(() => {
      lock.current.closed = false;
    }, COOLDOWN_MS);
  };
  return { loading, load };
};

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  empty: { flex: 1 },
});
