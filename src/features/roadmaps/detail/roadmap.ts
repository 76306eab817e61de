import type { Quiet } from '@/core/request/carry-out';
import type { ApiResult } from '@/core/request/result';
import {
  getExecutionProgress,
  getRecruitmentProgress,
  getRoadMapDetailById,
  getRoadmapRecruitmentFailDetail,
  getRoadmapVoteProgress,
  getRoadmapVoteResultTotalDetail,
  type ExecutionProgress,
  type RecruitmentProgress,
  type RoadmapMilestone,
  type RoadmapRecord,
  type RoadmapRecruitmentFailDetail,
  type RoadmapSubTask,
  type RoadmapVote,
  type RoadmapVoteProgress,
  type RoadmapVoteResultTotals,
} from '../api';
import { stateOf } from './states';

/** Everything that the page of a roadmap shows. What could not be read is missing. */
export type Roadmap = {
  detail: RoadmapRecord;
  /** The vote on the proposal or on the result of the execution. */
  vote?: RoadmapVoteProgress;
  /** The fundraising that fell short, with the vote on it. */
  shortfall?: RoadmapRecruitmentFailDetail;
  results?: RoadmapVoteResultTotals;
  fundraising?: RecruitmentProgress;
  execution?: ExecutionProgress;
};

const dataOf = async <Data>(call: Promise<ApiResult<Data | null>>) => (await call)[1] ?? undefined;

/** Nothing when the roadmap itself could not be read. */
export const readRoadmap = async (id: string, quiet?: Quiet): Promise<Roadmap | undefined> => {
  const detail = await dataOf(getRoadMapDetailById(id, quiet));
  if (!detail) return undefined;
  const { vote, executes } = stateOf(detail.status);
  return {
    detail,
    ...(vote === 'shortfall'
      ? { shortfall: await dataOf(getRoadmapRecruitmentFailDetail(id)) }
      : { vote: await dataOf(getRoadmapVoteProgress({ roadmapId: id, voteType: vote }, quiet)) }),
    results: await dataOf(getRoadmapVoteResultTotalDetail(id)),
    fundraising: await dataOf(getRecruitmentProgress(id, quiet)),
    execution: executes && (await dataOf(getExecutionProgress(id, quiet))),
  };
};

/** Whether a reading tells how the votes stand. */
export const tellsVotes = ({ detail, vote, shortfall, execution }: Roadmap) =>
  Boolean(vote ?? shortfall) && Boolean(execution ?? !stateOf(detail.status).executes);

/** What a newer reading lacks stays as it was. The vote stays only in the same state: the next one asks otherwise. */
export const completed = (fresh: Roadmap, old: Roadmap | undefined): Roadmap => {
  if (!old) return fresh;
  const isSameState = old.detail.status === fresh.detail.status;
  return {
    detail: fresh.detail,
    vote: fresh.vote ?? (isSameState ? old.vote : undefined),
    shortfall: fresh.shortfall ?? (isSameState ? old.shortfall : undefined),
    results: fresh.results ?? old.results,
    fundraising: fresh.fundraising ?? old.fundraising,
    execution: fresh.execution ?? old.execution,
  };
};

/** Percent of the present stage. */
export const progressOf = ({ detail, vote, fundraising, execution }: Roadmap) => {
  const { progress } = stateOf(detail.status);
  const read = progress && { vote, fundraising, execution }[progress];
  return Number(read?.progressRate ?? 0);
};

export const tasksOf = ({ subProjectSaveVOList }: RoadmapRecord) =>
  (subProjectSaveVOList ?? []).flatMap(({ subTaskSaveVOList }) => subTaskSaveVOList ?? []);

const withMilestones = (
  detail: RoadmapRecord,
  change: (milestone: RoadmapMilestone) => RoadmapMilestone,
): RoadmapRecord => ({
  ...detail,
  subProjectSaveVOList: detail.subProjectSaveVOList?.map(project => ({
    ...project,
    subTaskSaveVOList: project.subTaskSaveVOList?.map((task): RoadmapSubTask => ({
      ...task,
      roadmapMilestoneSaveVOList: task.roadmapMilestoneSaveVOList?.map(change),
    })),
  })),
});

/** The roadmap with a vote that the server has taken, before it is read again. */
export const afterVote = (roadmap: Roadmap, cast: RoadmapVote): Roadmap => {
  const { detail, vote, shortfall, execution } = roadmap;
  const value = Number(cast.voteStatus);
  switch (cast.voteType) {
    case 0:
      return { ...roadmap, vote: { ...vote, voteEnabled: false, userVotedValue: value } };
    case 1:
    case 2:
      return { ...roadmap, shortfall: { ...shortfall, voteEnabled: false } };
    case 3:
      return {
        ...roadmap,
        execution: { ...execution, canUserSelectResult: false, userSelectedResultHistory: value },
      };
    case 4: {
      const voted = (milestone: RoadmapMilestone) =>
        milestone.id === cast.milestoneId ? { ...milestone, voteStatus: value } : milestone;
      return { ...roadmap, detail: withMilestones(detail, voted) };
    }
  }
};

/** Whether the user's vote was counted. Only that ends the right to vote while the vote goes on. */
export const isCounted = ({ detail, vote, shortfall, execution }: Roadmap, cast: RoadmapVote) => {
  switch (cast.voteType) {
    case 0:
      return vote?.userVotedValue === cast.voteStatus;
    case 1:
      return detail.status === 10 && shortfall?.voteEnabled === false;
    case 2:
      return detail.status === 12 && shortfall?.voteEnabled === false;
    case 3:
      return execution?.userSelectedResultHistory === cast.voteStatus;
    case 4:
      return tasksOf(detail)
        .flatMap(task => task.roadmapMilestoneSaveVOList ?? [])
        .some(({ id, voteStatus }) => id === cast.milestoneId && voteStatus === cast.voteStatus);
  }
};
