import { FlashList } from '@shopify/flash-list';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import Animated, {
  useAnimatedReaction,
  useAnimatedRef,
  useScrollOffset,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import loadMore from '@/assets/animations/load-more.json';
import { useStack } from '@/core/navigation/navigation';
import { Animation } from '@/device/Animation';
import { RequestEmpty, type RequestOutcome } from '@/ui/RequestView';
import { useSize } from '@/ui/use-size';
import type { RoadmapListItem } from '../shared/records';
import { CellLabels } from './CellLabels';
import { GanttHeader } from './GanttHeader';
import { GanttRoadMapItem } from './GanttRoadMapItem';
import { Grid } from './Grid';
import { RoadMapStatusShow } from './RoadMapStatusShow';
import { createTimeline, type Timeline, type ViewMode } from './timeline';
import { TodayLine } from './TodayLine';

/** Lets the chart complete its layout before it scrolls to today. */
const LAYOUT_DELAY_MS = 100;

type Props = {
  roadmapList: readonly RoadmapListItem[];
  onEndReached: () => void;
  loadingMore: boolean;
  /** State to show if there are no roadmaps. */
  request: RequestOutcome;
};

export function GanttChartContent(props: Props) {
  const [{ width }, measure] = useSize();
  const [now] = useState(Date.now);
  // kept outside the chart, which is unmounted while a filter finds nothing
  const [mode, setMode] = useState<ViewMode>('month');
  if (!props.roadmapList.length) {
    return <RequestEmpty request={props.request} emptyText="暂无数据" style={styles.empty} />;
  }
  return (
    <View style={styles.chart} onLayout={measure}>
      {width > 0 && (
        <Chart {...props} timeline={createTimeline(mode, now, width)} onModeChange={setMode} />
      )}
    </View>
  );
}

type ChartProps = Props & { timeline: Timeline; onModeChange: (mode: ViewMode) => void };

/** Timeline that scrolls horizontally, with a list of roadmaps that scrolls vertically inside it. */
function Chart({ roadmapList, timeline, onModeChange, onEndReached, loadingMore }: ChartProps) {
  const { push } = useStack();
  const { mode, cells, cellWidth, today, todayX } = timeline;
  const chart = useAnimatedRef<Animated.ScrollView>();
  const scrollX = useScrollOffset(chart);

  const [period, setPeriod] = useState(cells[today]?.period ?? '');
  const periods = cells.map(cell => cell.period);
  useAnimatedReaction(
    () => periods[Math.floor(scrollX.get() / cellWidth)],
    (shown, before) => {
      // until the user scrolls, the header shows the current period
      const isNew = shown !== before && (before !== null || scrollX.get() > 0);
      if (shown && isNew) scheduleOnRN(setPeriod, shown);
    },
    [mode],
  );

  const handleScrollToToday = () =>
    chart.current?.scrollTo({ x: Math.max(0, today * cellWidth), animated: true });
  const showToday = useEffectEvent(handleScrollToToday);
  useEffect(() => {
    const timer = setTimeout(() => showToday(), LAYOUT_DELAY_MS);
    return () => clearTimeout(timer);
  }, [mode, roadmapList]);

  // the list calls `onEndReached` only once: scrolling back to the end retries a page that failed to load
  const wasAtEnd = useRef(false);
  const retryAtEnd = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const isAtEnd = contentOffset.y + layoutMeasurement.height >= contentSize.height - 1;
    if (isAtEnd && !wasAtEnd.current) onEndReached();
    wasAtEnd.current = isAtEnd;
  };

  return (
    <>
      <GanttHeader
        mode={mode}
        period={period}
        onModeChange={onModeChange}
        onScrollToToday={handleScrollToToday}
      />
      <Animated.ScrollView
        ref={chart}
        horizontal
        scrollsToTop={false}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
      >
        <View style={{ width: cells.length * cellWidth }}>
          <CellLabels timeline={timeline} scrollX={scrollX} />
          <View style={styles.rows}>
            <Grid timeline={timeline} scrollX={scrollX} />
            <TodayLine left={todayX} />
            <FlashList
              data={roadmapList}
              keyExtractor={({ roadmapId }, place) => String(roadmapId ?? place)}
              renderItem={({ item }) => (
                <GanttRoadMapItem
                  item={item}
                  timeline={timeline}
                  onPress={() => push('RoadMapDetail', { id: item.roadmapId })}
                />
              )}
              extraData={mode}
              onEndReached={onEndReached}
              onEndReachedThreshold={0.5}
              onScroll={retryAtEnd}
              showsVerticalScrollIndicator={false}
              contentContainerStyle={styles.list}
              ListFooterComponent={
                <View style={[styles.footer, { paddingLeft: today * cellWidth }]}>
                  {loadingMore && <Animation animation={loadMore} width={100} height={80} />}
                </View>
              }
            />
          </View>
        </View>
      </Animated.ScrollView>
      <RoadMapStatusShow />
    </>
  );
}

const styles = StyleSheet.create({
  empty: { minHeight: 300 },
  chart: { flex: 1, backgroundColor: '#151724' },
  rows: { flex: 1, overflow: 'hidden' },
  list: { paddingTop: 10 },
  footer: { height: 60, justifyContent: 'center', overflow: 'hidden' },
});
