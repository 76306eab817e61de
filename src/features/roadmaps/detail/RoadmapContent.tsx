import { ScrollView, StyleSheet, View } from 'react-native';
import { RadialGradientCanvas } from '@/ui/decorations/RadialGradientCanvas';
import { ReloadLine, type RequestOutcome } from '@/ui/RequestView';
import type { RoadmapSubTask } from '../shared/records';
import { DataItems } from '../parts/DataItems';
import { MembersList } from '../parts/Members';
import { PROGRESS_TITLE_MAP, statusLook } from '../shared/model';
import { FailedVoteRecord } from '../votes/FailedVoteRecord';
import { FirstRaiseFailed } from '../votes/FirstRaiseFailed';
import { TopAlertBar } from '../votes/TopAlertBar';
import { ProgressData } from './ProgressData';
import { progressOf, type Roadmap } from './roadmap';
import { RoadMapProjectStatus } from './RoadMapProjectStatus';
import { RoadMapStepBar } from './RoadMapStepBar';
import { panelOf, stateOf } from './states';
import { stepsOf } from './steps';
import { SubProjectList } from './SubProjectList';

type Props = {
  roadmap: Roadmap;
  /** Request that loads `roadmap`. */
  request: RequestOutcome;
  /** Opens the result of the vote. */
  onViewVotes: () => void;
  onTaskPress: (task: RoadmapSubTask) => void;
};

/** Content of the roadmap page for the current status. */
export function RoadmapContent({ roadmap, request, onViewVotes, onTaskPress }: Props) {
  const { detail, vote, shortfall, results } = roadmap;
  const { color } = statusLook(detail.status);
  const state = stateOf(detail.status);
  const panel = panelOf(state, Boolean((vote ?? shortfall)?.voteEnabled));
  return (
    <View style={styles.page}>
      {panel === 'shortfall' && <TopAlertBar detail={detail} />}
      <ScrollView contentContainerStyle={styles.content}>
        <ReloadLine requests={[request]} />
        <RoadMapProjectStatus detail={detail} />
        <RoadMapStepBar {...stepsOf(detail)} isRaiseFailed={state.fellShort} />
        {panel === 'shortfall' && shortfall && <FirstRaiseFailed {...{ detail, shortfall }} />}
        {panel === 'votes' && (
          <FailedVoteRecord detail={detail} voteResult={results} onViewDetail={onViewVotes} />
        )}
        {panel === 'progress' && (
          <RadialGradientCanvas containerStyle={styles.panel}>
            <ProgressData
              title={PROGRESS_TITLE_MAP[detail.status] ?? '当前进度'}
              color={color}
              status={detail.status}
              progress={progressOf(roadmap)}
            />
            <DataItems detail={detail} color={color} />
            <MembersList members={detail.roadmapMembers} />
          </RadialGradientCanvas>
        )}
        <SubProjectList
          subProjects={detail.subProjectSaveVOList}
          color={color}
          onItemPress={onTaskPress}
        />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 20, paddingHorizontal: 16, paddingTop: 12 },
  panel: { gap: 20 },
});
