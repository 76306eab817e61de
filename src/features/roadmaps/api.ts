import type { Amount } from '@/core/formats/numbers';
import type { Quiet } from '@/core/request/carry-out';
import type { PageQuery, PageResult } from '@/core/request/pages';
import { path } from '@/core/request/path';
import { request, type RequestOptions } from '@/core/request/request';
import { result } from '@/core/request/result';
import type { RoadmapStatus, RoadmapVoteType } from './shared/model';

/*
 * Times are texts, "2026-05-01 23:30:00". Amounts are QEL unless named otherwise. A rate is a fraction
 * (1 = 100 %) or a percentage: each says which.
 */

/** The three stages, each with its start and its end. */
export type RoadmapStages = {
  voteStartTime?: string | null;
  voteEndTime?: string | null;
  fundraisingStartTime?: string | null;
  fundraisingEndTime?: string | null;
  executionStartTime?: string | null;
  executionEndTime?: string | null;
};

export type RoadmapListItem = RoadmapStages & {
  roadmapId: string;
  roadmapName: string;
  status: RoadmapStatus;
  /** Fractions. */
  voteProgressRate?: Amount;
  raiseProgressRate?: Amount;
  executionProgressRate?: Amount;
  raisedQelAmount?: Amount;
  targetQelAmount?: Amount;
  powAmountPerDay?: Amount;
  /** The time left, as it is shown; empty when nothing is left to show. */
  votingTimeRemaining?: string | null;
  executionTimeRemaining?: string | null;
};

export type RoadmapMember = {
  userId: string;
  nickName?: string | null;
  avatar?: string | null;
};

export type SubTaskMember = RoadmapMember & {
  /** Percent. */
  finishPercent?: Amount;
  finishRoadmapCount?: number | null;
  finishSubProjectCount?: number | null;
  finishMilestoneCount?: number | null;
};

export type RoadmapMilestone = {
  id: string;
  milestoneName?: string | null;
  milestoneDesc?: string | null;
  startTime?: string | null;
  endTime?: string | null;
  /** 2: open for the vote on its completion. */
  status?: number | null;
  statusName?: string | null;
  teamPowAllocation?: Amount;
  canVote?: boolean | null;
  /** The user's vote: 1 for completed; nothing before they have voted. */
  voteStatus?: number | null;
};

export type RoadmapSubTask = {
  id: string;
  title?: string | null;
  description?: string | null;
  subTaskFundraisingStartTime?: string | null;
  subTaskFundraisingEndTime?: string | null;
  subTaskExecuteStartTime?: string | null;
  subTaskExecuteEndTime?: string | null;
  fundQelAmount?: Amount;
  fundraisingThresholdQel?: Amount;
  /** Percent. */
  fundraisingPercent?: Amount;
  executePercent?: Amount;
  subTaskPowPerDay?: Amount;
  /** Who takes part. */
  userIds?: string[] | null;
  members?: SubTaskMember[] | null;
  roadmapMilestoneSaveVOList?: RoadmapMilestone[] | null;
  /** PoW earned by finishing the milestones. */
  subTaskMilestonePowTotal?: Amount;
  milestoneStatusText?: string | null;
  /** Percent. */
  subTaskMilestoneFinishRate?: Amount;
};

export type RoadmapSubProject = {
  id: string;
  subProjectName?: string | null;
  subProjectTargetQelAmount?: Amount;
  subProjectPowAmount?: Amount;
  subTaskSaveVOList?: RoadmapSubTask[] | null;
};

export type RoadmapRecord = RoadmapStages & {
  id: string;
  title?: string | null;
  description?: string | null;
  status: RoadmapStatus;
  /** The time left in the vote after a shortfall, as it is shown. */
  voteLeftTimeStr?: string | null;
  /** 1: the new circulation is a percentage, else a quantity of tokens. */
  newCirculationType?: number | null;
  newCirculationAmount?: Amount;
  teamSharePercent?: Amount;
  powOutPerDay?: Amount;
  realFundAmount?: Amount;
  targetQelAmount?: Amount;
  /** What had to be reached; `targetQelAmount` where it is missing. */
  targetFundAmount?: Amount;
  roadmapMembers?: RoadmapMember[] | null;
  subProjectSaveVOList?: RoadmapSubProject[] | null;
};

/** A vote, as it stands for the user. */
export type RoadmapVoteProgress = {
  /** Percent. */
  progressRate?: Amount;
  voteEnabled?: boolean | null;
  /** 1 agreed, 0 disagreed, anything else not voted. */
  userVotedValue?: number | null;
  voteEndTime?: string | null;
};

export type VoteQuestion = {
  questionContent?: string | null;
  selectOptions?: { label: string; value: number | string }[] | null;
};

/** A fundraising that fell short, and the vote on what to do now. */
export type RoadmapRecruitmentFailDetail = {
  /** Percent. */
  progressRate?: Amount;
  progressText?: string | null;
  voteEnabled?: boolean | null;
  status?: RoadmapStatus | null;
  voteTitle?: string | null;
  voteContent?: string | null;
  voteRuleDesc?: string | null;
  /** In the order of answering. */
  voteQuestions?: VoteQuestion[] | null;
};

/** How one choice splits into groups of voters, each a fraction of all votes. */
export type VoteHolderRates = {
  orgRate?: Amount;
  projectRate?: Amount;
  userRate?: Amount;
  otherRate?: Amount;
};

/** Fractions of all votes. */
export type RoadmapVoteResult = {
  agreeRate?: Amount;
  disagreeRate?: Amount;
  giveUpRate?: Amount;
  agreeDetail?: VoteHolderRates | null;
  disagreeDetail?: VoteHolderRates | null;
  giveUpDetail?: VoteHolderRates | null;
};

export type RoadmapVoteResultTotals = {
  createRoadmap?: RoadmapVoteResult | null;
  firstFundFail?: RoadmapVoteResult | null;
  secondFundFail?: RoadmapVoteResult | null;
};

/** The fundraising of a roadmap, as it stands for the user. */
export type RecruitmentProgress = {
  roadmapId: string;
  /** 6: not open yet. */
  status: RoadmapStatus;
  /** Percent. */
  progressRate?: Amount;
  fundraisingStartTime?: string | null;
  fundraisingEndTime?: string | null;
  /** The time left, as it is shown. */
  remainingText?: string | null;
  /** Other than 0 when `remainingText` is to be shown. */
  daysLeft?: number | null;
  recruitmentEnabled?: boolean | null;
  targetQelAmount?: Amount;
  raisedQelAmount?: Amount;
};

export type ExecutionProgress = {
  /** Percent. */
  progressRate?: Amount;
  canUserSelectResult?: boolean | null;
  /** The user's vote on the result: 1 success, 0 failure, anything else none. */
  userSelectedResultHistory?: number | null;
};

/** What the user may still invest; without a quota there is no limit. */
export type RestrictionQuota = { participableQuota?: Amount };

export type RecruitmentConsent = { required?: boolean | null };

/** The days that the owner chose after a shortfall; missing or 0 where nothing was chosen. */
export type RoadmapSettingHistory = {
  firstFailVoteDays?: number | null;
  firstFailFundDays?: number | null;
  secondFailVoteDays?: number | null;
};

export type RoadmapQuery = PageQuery & { projectId: string; status?: RoadmapStatus };

/** Which of the other fields a vote has depends on its type. */
export type RoadmapVote = {
  voteType: RoadmapVoteType;
  roadmapId?: string;
  milestoneId?: string;
  userId?: string;
  /** 1 agree, success or completed, 0 the contrary; after the second shortfall the value of the option. */
  voteStatus?: number | string;
  /** After the first shortfall: the values of the options chosen for the first and the second question. */
  executeType?: number | string;
  extensionFund?: number | string;
};

export type OwnerChoice = {
  roadmapId: string;
  /** 1 after the first shortfall, 2 after the second. */
  type: 1 | 2;
  /** 3 to 7. */
  voteDaysCount: number;
  /** Only after the first shortfall. */
  foundDaysCount?: number;
};

export const getRoadMapDetailById = (id: string, quiet?: Quiet) =>
  result(
    request.get<RoadmapRecord | null>(path`/roadmap/machining/detail/${id}`, undefined, {
      expects: Boolean,
      ...quiet,
    }),
  );

export const getRoadmapList = (query: RoadmapQuery) =>
  result(request.post<PageResult<RoadmapListItem>>('/roadmap/list/public/page', query));

export const getRoadmapVoteProgress = (
  query: { roadmapId: string; voteType: RoadmapVoteType },
  quiet?: Quiet,
) => result(request.get<RoadmapVoteProgress | null>('/roadmap/list/vote/progress', query, quiet));

/** No screen calls it at present. */
export const getRoadmapVoteResult = (query: Record<string, unknown>) =>
  result(request.get('/roadmap/vote/result/detail', query, { ignoreError: true }));

export const getRoadmapRecruitmentFailDetail = (roadmapId: string) =>
  result(
    request.get<RoadmapRecruitmentFailDetail | null>(
      '/roadmap/web/recruitment/fail/detail',
      { roadmapId },
      { ignoreError: true },
    ),
  );

export const getRoadmapVoteResultTotalDetail = (roadmapId: string) =>
  result(
    request.get<RoadmapVoteResultTotals | null>(
      '/roadmap/vote/result/total/detail',
      { roadmapId },
      { ignoreError: true },
    ),
  );

export const roadmapVote = (vote: RoadmapVote, quiet?: Quiet) =>
  result(request.post('/roadmap/list/vote', vote, quiet));

export const getRoadmapRestrictionQuota = (roadmapId: string, quiet?: Quiet) =>
  result(
    request.get<RestrictionQuota | null>('/roadmap/list/restriction/quota', { roadmapId }, quiet),
  );

export const getRecruitmentConsent = (roadmapId: string) =>
  result(
    request.get<RecruitmentConsent | null>(
      '/roadmap/list/recruitment-consent',
      { roadmapId },
      { expects: Boolean },
    ),
  );

/** True when it was recorded. It also serves for the tasks of the roadmap. */
export const ackRecruitmentConsent = (roadmapId: string) =>
  result(
    request.post<boolean | null>(
      `/roadmap/list/recruitment-consent/ack?roadmapId=${encodeURIComponent(roadmapId)}`,
      { scrolledToEnd: true, checked: true, source: 'app' },
    ),
  );

export const roadmapRecruitment = (
  { roadmapId, amount }: { roadmapId: string; amount: string },
  quiet?: Quiet,
) =>
  result(request.post('/roadmap/list/recruitment', { roadmapId, amount: Number(amount) }, quiet));

export const subTaskRecruitment = (
  { subTaskId, amount }: { subTaskId: string; amount: string },
  quiet?: Quiet,
) =>
  result(
    request.post('/roadmap/list/subTask/recruitment', { subTaskId, amount: Number(amount) }, quiet),
  );

export const getRecruitmentProgress = (roadmapId: string, quiet?: Quiet) =>
  result(
    request.get<RecruitmentProgress | null>(
      '/roadmap/list/recruitment/progress',
      { roadmapId },
      quiet,
    ),
  );

export const getExecutionProgress = (roadmapId: string, quiet?: Quiet) =>
  result(
    request.get<ExecutionProgress | null>('/roadmap/list/execution/progress', { roadmapId }, quiet),
  );

export const roadmapOwnerChooseTime = (choice: OwnerChoice, options?: RequestOptions) =>
  result(request.post('/roadmap/list/owner/choose/time', choice, options));

export const getRoadmapSettingHistory = (roadmapId: string, options?: RequestOptions) =>
  result(
    request.get<RoadmapSettingHistory | null>(
      '/roadmap/app/creater/setting/history',
      { roadmapId },
      options,
    ),
  );
