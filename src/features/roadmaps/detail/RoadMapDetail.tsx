import { useState } from 'react';
import { useRequest } from '@/core/hooks/use-request';
import { useRouteParams } from '@/core/navigation/navigation';
import { Loading } from '@/ui/Loading';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import type { RoadmapSubTask } from '../shared/records';
import { getBalance } from '../investing/balance';
import { InvestedPopup } from '../investing/InvestedPopup';
import { remainingTimeText } from '../parts/time-counter';
import { statusLook } from '../shared/model';
import { SubTaskDetails } from '../tasks/SubTaskDetails';
import { useVoting } from '../votes/use-voting';
import { VotingActionPopup } from '../votes/VotingActionPopup';
import { VotingRecordPopup } from '../votes/VotingRecordPopup';
import { PageDataError } from './PageDataError';
import { tasksOf } from './roadmap';
import { RoadmapAction } from './RoadmapAction';
import { RoadmapContent } from './RoadmapContent';
import { stateOf } from './states';
import { useRoadmap } from './use-roadmap';

/** Page of a roadmap with its progress, its tasks and the action that is currently available. */
export function RoadMapDetail() {
  const { id } = useRouteParams<'RoadMapDetail'>();
  return (
    <SafeAreaViewPage showTopBgImg bottomInset={false} topNavBarProps={{}}>
      {id ? <RoadmapPage key={id} id={id} /> : <PageDataError onRefresh={() => undefined} />}
    </SafeAreaViewPage>
  );
}

type Sheet = 'votes' | 'decision' | 'investment' | 'taskInvestment';

function RoadmapPage({ id }: { id: string }) {
  const { roadmap, loading, reload, request, show } = useRoadmap(id);
  const balance = useRequest(getBalance);
  const [sheet, setSheet] = useState<Sheet>();
  const [task, setTask] = useState<RoadmapSubTask>();
  const [taskOpen, setTaskOpen] = useState(false);
  const close = () => setSheet(undefined);
  const { run: vote } = useVoting({
    reload,
    show: cast => {
      show(cast);
      close();
    },
  });

  // update the open task when the roadmap is reloaded; keep it if the roadmap no longer contains it
  const newest =
    task && roadmap && tasksOf(roadmap.detail).find(({ id: taskId }) => taskId === task.id);
  if (newest && newest !== task) setTask(newest);

  if (!roadmap) return loading ? <PageLoading /> : <PageDataError onRefresh={reload} />;

  const { detail, shortfall, results, fundraising } = roadmap;
  const { color } = statusLook(detail.status);
  const { action } = stateOf(detail.status);
  const isComplete = Boolean((roadmap.vote ?? shortfall) && fundraising);

  const openInvestment = (which: Sheet) => () => {
    setSheet(which);
    void balance.reload();
  };
  const refresh = () => {
    void balance.reload();
    void reload();
  };
  const investment = {
    color,
    roadmapId: id,
    balance,
    roadmap: request,
    onClose: close,
    onSuccess: () => {
      close();
      refresh();
    },
    onFailure: refresh,
  };

  return (
    <>
      {isComplete ? (
        <RoadmapContent
          roadmap={roadmap}
          request={request}
          onViewVotes={() => setSheet('votes')}
          onTaskPress={pressed => {
            setTask(pressed);
            setTaskOpen(true);
          }}
        />
      ) : loading ? (
        <PageLoading />
      ) : (
        <PageDataError onRefresh={reload} />
      )}
      <RoadmapAction
        roadmap={roadmap}
        onVote={vote}
        onDecide={() => setSheet('decision')}
        onInvest={openInvestment('investment')}
      />
      <VotingRecordPopup
        key={detail.status}
        visible={sheet === 'votes'}
        detail={detail}
        voteResultDetail={results}
        onClose={close}
      />
      {shortfall && (
        <VotingActionPopup
          // closes when the user can no longer vote
          visible={sheet === 'decision' && Boolean(shortfall.voteEnabled)}
          detail={detail}
          voteData={shortfall}
          onClose={close}
          onVote={vote}
        />
      )}
      <SubTaskDetails
        visible={taskOpen}
        color={color}
        task={task}
        detail={detail}
        recruitmentProgress={action === 'investment' ? fundraising : undefined}
        onClose={() => setTaskOpen(false)}
        onVote={vote}
        onInvest={openInvestment('taskInvestment')}
      />
      {fundraising && (
        <InvestedPopup
          {...investment}
          visible={sheet === 'investment'}
          displayName={detail.title}
          fundraisingEndTime={fundraising.fundraisingEndTime}
          remainingText={fundraising.remainingText}
          progressRate={fundraising.progressRate}
        />
      )}
      {task && (
        <InvestedPopup
          {...investment}
          visible={taskOpen && sheet === 'taskInvestment'}
          displayName={task.title}
          fundraisingEndTime={task.subTaskFundraisingEndTime}
          remainingText={remainingTimeText(task.subTaskFundraisingEndTime)}
          progressRate={task.fundraisingPercent}
          subTaskId={task.id}
        />
      )}
    </>
  );
}

const PageLoading = () => <Loading fill text="加载中..." />;
