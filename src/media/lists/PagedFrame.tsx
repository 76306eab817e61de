import type { ReactElement } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { RowsScope } from '@/core/hooks/row-state';
import { ReloadLine, type RequestOutcome } from '@/ui/RequestView';
import type { Listed } from './paging/rows';
import type { Paging } from './paging/use-paging';
import { RefreshFrame } from './pull/RefreshFrame';
import { FirstLoad } from './states/FirstLoad';
import { ListEnd, type ListEndTexts } from './states/ListEnd';
import { NoRows, type NoRowsProps } from './states/NoRows';

export type FrameProps = NoRowsProps &
  ListEndTexts & {
    /** Style of the container around the list. */
    style?: StyleProp<ViewStyle>;
    ListHeaderComponent?: ReactElement | null;
    /** Other requests whose errors are reported above the rows, together with that of the list. */
    requests?: readonly (RequestOutcome | undefined)[];
  };

/** Props that a paged list passes to the component that renders its rows. */
export type PagedView<Row> = {
  data: readonly Listed<Row>[];
  keyExtractor: (item: Listed<Row>) => string;
  ListHeaderComponent: ReactElement;
  ListEmptyComponent: ReactElement | null;
  ListFooterComponent: ReactElement;
  onEndReached: () => void;
  onEndReachedThreshold: number;
  onTouchStart: () => void;
};

type Props<Row> = FrameProps & {
  list: Paging<Row>;
  scrollY: SharedValue<number>;
  /** Top padding of the list's content. */
  top?: number;
  children: (view: PagedView<Row>) => ReactElement;
};

/** Renders the states of a paged list: first load, refresh, empty, failed and end of the list. */
export function PagedFrame<Row>({ list, children, style, requests = [], ...props }: Props<Row>) {
  const { items, failure, loadingMore, noMore } = list;
  const isRefreshing = list.status === 'refreshing';
  if (list.initialLoading) {
    return (
      <View style={[{ flex: 1 }, style]}>
        <FirstLoad top={props.top} />
      </View>
    );
  }
  const refresh = { error: failure, loading: isRefreshing, reload: list.refresh };
  // without rows, the list's error is shown in their place, and one message is enough
  const isReplaced = failure !== undefined && items.length === 0;
  return (
    <RefreshFrame list={list} scrollY={props.scrollY} top={props.top} style={style}>
      <RowsScope>
        {children({
          data: items,
          keyExtractor: ({ key }) => key,
          ListHeaderComponent: (
            <>
              {props.ListHeaderComponent}
              {!isReplaced && <ReloadLine requests={[refresh, ...requests]} style={styles.line} />}
            </>
          ),
          ListEmptyComponent:
            isRefreshing || loadingMore ? null : (
              <NoRows
                emptyText={props.emptyText}
                EmptyComponent={props.EmptyComponent}
                failure={failure}
                onReload={list.reload}
              />
            ),
          ListFooterComponent: (
            <ListEnd
              loadingMore={loadingMore}
              noMore={noMore && !isRefreshing && items.length > 0}
              noMoreText={props.noMoreText}
              loadingMoreText={props.loadingMoreText}
            />
          ),
          onEndReached: list.loadMore,
          onEndReachedThreshold: 0.2,
          onTouchStart: list.touch,
        })}
      </RowsScope>
    </RefreshFrame>
  );
}

const styles = StyleSheet.create({ line: { justifyContent: 'center', marginBottom: 12 } });
