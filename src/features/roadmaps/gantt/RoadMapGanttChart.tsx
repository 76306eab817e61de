import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { useLeaveUnless } from '@/core/navigation/use-leave-unless';
import { PageWrapper } from '@/ui/page/PageWrapper';
import { ReloadLine } from '@/ui/RequestView';
import { TypeItems } from '../cards/TypeItems';
import { useRoadmapList } from '../cards/use-roadmap-list';
import type { RoadmapStatus } from '../shared/model';
import { GanttChartContent } from './GanttChartContent';

/** The roadmaps of a project on one timeline. */
export function RoadMapGanttChart() {
  const { projectId = '' } = useRouteParams<'RoadMapGanttChart'>();
  const { goBack } = useStack();
  const list = useRoadmapList(projectId, 'Loading...');
  const { status, shown } = list;

  useLeaveUnless(Boolean(projectId));

  const choose = (key: RoadmapStatus) => {
    const isShown = key === status && key === shown.status && shown.pages === 1;
    if (!isShown) list.choose(key);
  };
  return (
    <PageWrapper loading={list.isFirst} pageInfo={{ topNavBarProps: { title: 'Road Map' } }}>
      <TypeItems activeKey={status} onChange={choose} viewMode="card" onChangeViewMode={goBack} />
      {list.roadmaps.length > 0 && (
        <ReloadLine requests={[list.request]} style={{ paddingTop: 8, paddingHorizontal: 16 }} />
      )}
      <GanttChartContent
        roadmapList={list.roadmaps}
        onEndReached={list.loadMore}
        loadingMore={list.isLoadingMore}
        request={list.request}
      />
    </PageWrapper>
  );
}
