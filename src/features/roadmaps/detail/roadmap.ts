import type { Quiet } from '@/core/request/carry-out';
import type { ApiResult } from '@/core/request/result';
import {
  getExecutionProgress,
  getRecruitmentProgress,
  getRoadMapDetailById,
  getRoadmapRecruitmentFailDetail,
  getRoadmapVoteProgress,
  getRoadmapVoteResultTotalDetail,
  type RoadmapVote,
} from '../api';
import type {
  ExecutionProgress,
  RecruitmentProgress,
  RoadmapMilestone,
  RoadmapRecord,
  RoadmapRecruitmentFailDetail,
  RoadmapSubTask,
  RoadmapVoteProgress,
  RoadmapVoteResultTotals,
} from '../shared/records';
import { panelOf, stateOf } from './states';

/** Data of the roadmap page. Parts that failed to load are missing. */
export type Roadmap = {
  detail: RoadmapRecord;
  /** Vote on the proposal or on the result of the execution. */
  vote?: RoadmapVoteProgress;
  /** Fundraising that missed its target, with the vote on how to continue. */
  shortfall?: RoadmapRecruitmentFailDetail;
  /** Null if there are none. */
  results?: RoadmapVoteResultTotals | null;
  fundraising?: RecruitmentProgress;
  execution?: ExecutionProgress;
};

/** Undefined if the request failed, or if the response has no data. */
const dataOf = async <Data>(call: Promise<ApiResult<Data | null>>) => (await call)[1] ?? undefined;

const resultsOf = async (id: string) => {
  const [failure, results] = await getRoadmapVoteResultTotalDetail(id);
  return failure ? undefined : (results ?? null);
};

/** Undefined if the roadmap record failed to load. */
export const readRoadmap = async (id: string, quiet?: Quiet): Promise<Roadmap | undefined> => {
  const detail = await dataOf(getRoadMapDetailById(id, quiet));
  if (!detail) return undefined;
  const { vote, loadsExecution } = stateOf(detail.status);
  return {
    detail,
    ...(vote === 'shortfall'
      ? { shortfall: await dataOf(getRoadmapRecruitmentFailDetail(id)) }
      : { vote: await dataOf(getRoadmapVoteProgress({ roadmapId: id, voteType: vote }, quiet)) }),
    results: await resultsOf(id),
    fundraising: await dataOf(getRecruitmentProgress(id, quiet)),
    execution: loadsExecution && (await dataOf(getExecutionProgress(id, quiet))),
  };
};

/** Whether all parts that can contain the user's vote are loaded. */
export const hasVoteData = ({ detail, vote, shortfall, execution }: Roadmap) =>
  Boolean(vote ?? shortfall) && Boolean(execution ?? !stateOf(detail.status).loadsExecution);

/**
 * Replaces parts that failed to reload with the previous data. The vote is kept only if the status is unchanged, since
 * another status has another vote.
 */
export const withPreviousData = (fresh: Roadmap, old: Roadmap | undefined): Roadmap => {
  if (!old) return fresh;
  const isSameStatus = old.detail.status === fresh.detail.status;
  return {
    detail: fresh.detail,
    vote: fresh.vote ?? (isSameStatus ? old.vote : undefined),
    shortfall: fresh.shortfall ?? (isSameStatus ? old.shortfall : undefined),
    results: fresh.results === undefined ? old.results : fresh.results,
    fundraising: fresh.fundraising ?? old.fundraising,
    execution: fresh.execution ?? old.execution,
  };
};

/** Progress of the current stage in percent; undefined if it failed to load. */
export const progressOf = ({ detail, vote, fundraising, execution }: Roadmap) => {
  const { progress } = stateOf(detail.status);
  if (!progress) return 0;
  const stage = { vote, fundraising, execution }[progress];
  return stage && Number(stage.progressRate ?? 0);
};

/** Whether everything that the page shows is loaded. */
export const isWhole = (roadmap: Roadmap) => {
  const { detail, fundraising, results } = roadmap;
  const vote = roadmap.vote ?? roadmap.shortfall;
  if (!vote || !fundraising || progressOf(roadmap) === undefined) return false;
  const panel = panelOf(stateOf(detail.status), Boolean(vote.voteEnabled));
  return panel !== 'votes' || results !== undefined;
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

/** Adds a vote that the server has accepted, until the roadmap is reloaded. */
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

/** Whether the roadmap contains this vote. While a vote after a shortfall is open, only voting clears `voteEnabled`. */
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
