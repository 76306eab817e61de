import type { Amount } from '@/core/formats/numbers';
import type { RoadmapStatus } from './model';

/*
 * Times are texts such as "2026-05-01 23:30:00". Amounts are in QEL unless their name says otherwise. Rates are
 * fractions (1 = 100 %) or percentages, as noted.
 */

/** Start and end of the three stages. */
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
  /** Remaining time as display text; empty for none. */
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
  /** 2: the vote on its completion is open. */
  status?: number | null;
  statusName?: string | null;
  teamPowAllocation?: Amount;
  canVote?: boolean | null;
  /** The user's vote: 1 for completed, absent before voting. */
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
  /** Participants. */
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
  /** Remaining time of the vote after a shortfall, as display text. */
  voteLeftTimeStr?: string | null;
  /** 1: `newCirculationAmount` is a percentage, otherwise a quantity of tokens. */
  newCirculationType?: number | null;
  newCirculationAmount?: Amount;
  teamSharePercent?: Amount;
  powOutPerDay?: Amount;
  realFundAmount?: Amount;
  targetQelAmount?: Amount;
  /** Amount needed for success; defaults to `targetQelAmount`. */
  targetFundAmount?: Amount;
  roadmapMembers?: RoadmapMember[] | null;
  subProjectSaveVOList?: RoadmapSubProject[] | null;
};

/** State of a vote for the current user. */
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

/** Fundraising that missed its target, with the vote on how to continue. */
export type RoadmapRecruitmentFailDetail = {
  /** Percent. */
  progressRate?: Amount;
  progressText?: string | null;
  voteEnabled?: boolean | null;
  status?: RoadmapStatus | null;
  voteTitle?: string | null;
  voteContent?: string | null;
  voteRuleDesc?: string | null;
  voteQuestions?: VoteQuestion[] | null;
};

/** Votes for one choice by group of voters, as fractions of all votes. */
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

/** State of a fundraising for the current user. */
export type RecruitmentProgress = {
  roadmapId: string;
  /** 6: not open yet. */
  status: RoadmapStatus;
  /** Percent. */
  progressRate?: Amount;
  fundraisingStartTime?: string | null;
  fundraisingEndTime?: string | null;
  /** Remaining time as display text. */
  remainingText?: string | null;
  /** If it is 0, `remainingText` is not shown. */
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

/** Amount that the user can still invest; unlimited without a quota. */
export type RestrictionQuota = { participableQuota?: Amount };

export type RecruitmentConsent = { required?: boolean | null };

/** Durations in days that the owner chose after a shortfall; missing or 0 if not chosen. */
export type RoadmapSettingHistory = {
  firstFailVoteDays?: number | null;
  firstFailFundDays?: number | null;
  secondFailVoteDays?: number | null;
};
