/*
 * Shows the project's roadmaps as cards under a row of filters. `useRoadmapList` supplies both the
 * chosen status and the matching list, and `choose` feeds a new status back to it. Changing the
 * view mode opens the chart as a separate screen, so `viewMode` stays constant here.
 */
import { StyleSheet, View } from 'react-native';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { ReloadLine, RequestEmpty } from '@/ui/RequestView';
import { RoadMapCard } from '../cards/RoadMapCard';
import { TypeItems } from '../cards/TypeItems';
import { useRoadmapList } from '../cards/use-roadmap-list';

/** Tab of the project page with the roadmaps of the project. */
export function RoadMapModules() {
  const { projectId = '' } = useRouteParams<'ProjectInfo'>();
  const { push } = useStack();
  const { status, roadmaps, choose, request } = useRoadmapList(projectId, '加载中...');
  // Roadmaps already in the list stay visible beside `ReloadLine`; `RequestEmpty` replaces them at
  // length 0. A missing id falls back to the position as key.
  return (
    <View style={styles.page}>
      <TypeItems
        activeKey={status}
        onChange={choose}
        viewMode="ganttChart"
        onChangeViewMode={() => push('RoadMapGanttChart', { projectId })}
      />
      {roadmaps.length ? (
        <View style={styles.cards}>
          <ReloadLine requests={[request]} />
          {roadmaps.map((roadmap, place) => (
            <RoadMapCard
              key={roadmap.roadmapId ?? place}
              roadmap={roadmap}
              onAction={() => push('RoadMapDetail', { id: roadmap.roadmapId })}
            />
          ))}
        </View>
      ) : (
        <RequestEmpty request={request} emptyText="暂无RoadMap数据" style={styles.empty} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16, paddingTop: 8 },
  cards: { gap: 12, paddingHorizontal: 16 },
  empty: { paddingVertical: 60 },
});
