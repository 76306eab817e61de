/*
 * Builds the response records for lists, details, fundraising and execution from a roadmap and the
 * current clock. It stores nothing, so the remaining times and milestone states are worked out
 * anew for each request. The detail record nests sub projects, tasks and milestones, and the
 * account is handed down to the milestones to decide what it may confirm.
 */
import type {
  ExecutionProgress,
  RecruitmentProgress,
  RoadmapListItem,
  RoadmapMilestone,
  RoadmapRecord,
  RoadmapStages,
  RoadmapSubTask,
} from '@/features/roadmaps/shared/records';
import { DAY_MS } from '../base/durations';
import type { World } from '../base/world';
import type { Account } from '../accounts/accounts';
import { toNumber } from '../ledger/amounts';
import { personOf } from './people';
import { turnout } from './polls';
import {
  milestoneStatus,
  periodOf,
  subPeriod,
  tasksOf,
  type Roadmap,
  type SubTask,
} from './roadmap';
import { executionRatio, finishedRatio, partsOf, percent, raisedRatio, timeLeft } from './progress';
import { isVoteOpen } from './vote-records';

/**
 * Indexed by the result of milestoneStatus, 0 to 4, so the order here has to match it.
 */
const MILESTONE_NAMES = ['未开始', '进行中', '待确认', '未完成', '已完成'];

const stagesOf = ({ clock }: World, roadmap: Roadmap): RoadmapStages => ({
  voteStartTime: clock.write(roadmap.vote.start),
  voteEndTime: clock.write(roadmap.vote.end),
  fundraisingStartTime: clock.write(roadmap.fundraising.start),
  fundraisingEndTime: clock.write(roadmap.fundraising.end),
  executionStartTime: clock.write(roadmap.execution.start),
  executionEndTime: clock.write(roadmap.execution.end),
});

const powOf = (roadmap: Roadmap) =>
  tasksOf(roadmap).reduce((total, { powPerDay }) => total + powPerDay, 0);

/**
 * The rates stay fractions here, while the detail and progress records pass theirs through
 * percent. Each remaining time is filled in a single status, 3 for the vote and 13 for the
 * execution, and is empty otherwise.
 */
export const toListItem = (world: World, roadmap: Roadmap): RoadmapListItem => {
  const now = world.clock.now();
  const { status, vote } = roadmap;
  return {
    roadmapId: roadmap.id,
    roadmapName: roadmap.title,
    status,
    ...stagesOf(world, roadmap),
    voteProgressRate: turnout(roadmap.polls[0]),
    raiseProgressRate: raisedRatio(roadmap),
    executionProgressRate: executionRatio(roadmap),
    raisedQelAmount: toNumber(roadmap.raised),
    targetQelAmount: toNumber(roadmap.target),
    powAmountPerDay: powOf(roadmap),
    votingTimeRemaining: status === 3 ? timeLeft(vote.end - now) : '',
    executionTimeRemaining: status === 13 ? timeLeft(roadmap.execution.end - now) : '',
  };
};

/**
 * canVote looks at the state and the membership only, so it stays true for a member who has
 * confirmed while others are still awaited. voteStatus tells the two cases apart.
 */
const toMilestones = (world: World, account: Account, roadmap: Roadmap, task: SubTask) =>
  task.milestones.map((milestone): RoadmapMilestone => {
    // The position is found by object identity, so this has to be the stored milestone and not a
    // copy.
    const { start, end } = periodOf(roadmap, task, milestone);
    const status = milestoneStatus(roadmap, task, milestone, world.clock.now());
    return {
      id: milestone.id,
      milestoneName: milestone.name,
      milestoneDesc: milestone.description,
      startTime: world.clock.write(start).slice(0, 10),
      endTime: world.clock.write(end).slice(0, 10),
      status,
      statusName: MILESTONE_NAMES[status],
      teamPowAllocation: milestone.pow,
      canVote: status === 2 && task.memberIds.includes(account.id),
      voteStatus: milestone.voters.has(account.id) ? 1 : null,
    };
  });

/**
 * The finish figures of the members are not measured but derived from their position in the team:
 * the first gets 96 percent and 41 milestones, the second 89 and 36.
 */
const toSubTask = (
  world: World,
  account: Account,
  roadmap: Roadmap,
  task: SubTask,
): RoadmapSubTask => {
  const { clock } = world;
  const { fundraising } = roadmap;
  // The part is a share of the whole execution: 0.25 to 0.5 of 100 days runs from day 25 to day
  // 50.
  const period = subPeriod(roadmap.execution, ...task.part);
  const milestones = toMilestones(world, account, roadmap, task);
  // Agrees with the count of status 4, because milestoneStatus checks isDone before anything else.
  const done = task.milestones.filter(({ isDone }) => isDone).length;
  // Only shown if above zero: 2 of 5 done with 1 open reads "已完成2/5，1个待确认", with none open just
  // "已完成2/5".
  const open = milestones.filter(({ status }) => status === 2).length;
  return {
    id: task.id,
    title: task.title,
    description: task.description,
    subTaskFundraisingStartTime: clock.write(fundraising.start),
    subTaskFundraisingEndTime: clock.write(fundraising.end),
    subTaskExecuteStartTime: clock.write(period.start),
    subTaskExecuteEndTime: clock.write(period.end),
    fundQelAmount: toNumber(task.raised),
    fundraisingThresholdQel: toNumber(task.target),
    fundraisingPercent: percent(raisedRatio(task)),
    executePercent: percent(finishedRatio(task)),
    subTaskPowPerDay: task.powPerDay,
    userIds: [...task.memberIds],
    members: task.memberIds.map((userId, index) => ({
      ...personOf(world, userId),
      finishPercent: 96 - index * 7,
      finishRoadmapCount: 6 - (index % 5),
      finishSubProjectCount: 14 - (index % 6) * 2,
      finishMilestoneCount: 41 - (index % 7) * 5,
    })),
    roadmapMilestoneSaveVOList: milestones,
    subTaskMilestonePowTotal: task.milestones.reduce((total, { pow }) => total + pow, 0),
    milestoneStatusText: `已完成${done}/${milestones.length}${open ? `，${open}个待确认` : ''}`,
    subTaskMilestoneFinishRate: percent(finishedRatio(task)),
  };
};

/**
 * These are the two statuses that setDays enters, in which the decision period is the one that
 * counts.
 */
const isDecisionOpen = ({ status }: Roadmap) => status === 10 || status === 12;

/**
 * The decision end is spread after the stages because the later key wins; outside a decision the
 * spread adds nothing. For targetFundAmount the bigint is multiplied before it is divided, since
 * division drops the remainder: 7n * 4n / 5n is 5n, but 7n / 5n * 4n would be 4n.
 */
export const toRecord = (world: World, account: Account, roadmap: Roadmap): RoadmapRecord => {
  const { clock } = world;
  const { decision, newCirculation, subProjects } = roadmap;
  // Turns negative once the period is over, in which case the text stays empty even if the status
  // has not changed yet.
  const left = decision.end - clock.now();
  return {
    id: roadmap.id,
    title: roadmap.title,
    description: roadmap.description,
    status: roadmap.status,
    ...stagesOf(world, roadmap),
    // end of the current vote, which is not the one on the proposal
    ...(isDecisionOpen(roadmap) && { voteEndTime: clock.write(decision.end) }),
    voteLeftTimeStr: isDecisionOpen(roadmap) && left > 0 ? partsOf(left).text : '',
    newCirculationType: newCirculation[0],
    newCirculationAmount: newCirculation[1],
    teamSharePercent: roadmap.teamShare,
    powOutPerDay: powOf(roadmap),
    realFundAmount: toNumber(roadmap.raised),
    targetQelAmount: toNumber(roadmap.target),
    targetFundAmount: toNumber((roadmap.target * 4n) / 5n),
    roadmapMembers: roadmap.memberIds.map(id => personOf(world, id)),
    subProjectSaveVOList: subProjects.map(({ id, name, tasks }) => ({
      id,
      subProjectName: name,
      subProjectTargetQelAmount: toNumber(tasks.reduce((total, { target }) => total + target, 0n)),
      subProjectPowAmount: tasks.reduce((total, { powPerDay }) => total + powPerDay * 90, 0),
      subTaskSaveVOList: tasks.map(task => toSubTask(world, account, roadmap, task)),
    })),
  };
};

/**
 * Fundraising is open in status 7 and again in 17, the extension. With 2.5 days left the text is
 * "剩余2天12小时" and daysLeft is 2.
 */
export const toRecruitment = (
  { clock }: World,
  { id, status, fundraising, raised, target }: Roadmap,
): RecruitmentProgress => {
  const isOpen = status === 7 || status === 17;
  // A closed fundraising counts as 0, which gives an empty text and 0 days. An open one past its
  // end is negative, which the lower limit on daysLeft catches.
  const left = isOpen ? fundraising.end - clock.now() : 0;
  return {
    roadmapId: id,
    status,
    progressRate: percent(raisedRatio({ raised, target })),
    fundraisingStartTime: clock.write(fundraising.start),
    fundraisingEndTime: clock.write(fundraising.end),
    remainingText: left > 0 ? `剩余${timeLeft(left)}` : '',
    daysLeft: Math.max(Math.floor(left / DAY_MS), 0),
    recruitmentEnabled: isOpen,
    targetQelAmount: toNumber(target),
    raisedQelAmount: toNumber(raised),
  };
};

/**
 * A ballot of 0 is a real vote against, so only a missing ballot may become null.
 */
export const toExecution = (
  world: World,
  account: Account,
  roadmap: Roadmap,
): ExecutionProgress => ({
  progressRate: percent(executionRatio(roadmap)),
  canUserSelectResult: isVoteOpen(world, account, roadmap, 3),
  userSelectedResultHistory: roadmap.polls[3].ballots.get(account.id) ?? null,
});
