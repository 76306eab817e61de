import type { RoadmapStatus } from '@/features/roadmaps/shared/model';
import type {} from '../base/durations';
import type { World } from '../base/world';
import type { Amount } from '../ledger/amounts';

export type Period = { start: number; end: number };

type Milestone = {
  id: string;
  name: string;
  description: string;
  pow: number;
  isDone: boolean;
  /** Number of team members that have to confirm the completion. */
  votesNeeded: number;
  voters: Set<string>;
};

export type SubTask = {
  id: string;
  title: string;
  description: string;
  /**
   * Start and end within the execution period, from 0 to 1. The milestones divide this time
   * equally.
   */
  part: readonly [from: number, to: number];
  raised: Amount;
  target: Amount;
  powPerDay: number;
  memberIds: readonly string[];
  milestones: readonly Milestone[];
};

export type SubProject = { id: string; name: string; tasks: readonly SubTask[] };

export type Choice = 'agree' | 'disagree' | 'giveUp';

/** Vote counts of institutions, projects, users and other holders. */
export type Holders = [org: number, project: number, user: number, other: number];

export type Poll = {
  votes: Record<Choice, Holders>;
  /** Number of eligible voters. */
  electorate: number;
  /** Votes by account id: 1 to agree, 0 to disagree. */
  ballots: Map<string, 0 | 1>;
};

export type Roadmap = {
  id: string;
  projectId: string;
  title: string;
  description: string;
  status: RoadmapStatus;
  vote: Period;
  fundraising: Period;
  execution: Period;
  /** Vote after a failed fundraising, and vote on the result. */
  decision: Period;
  acceptance: Period;
  /** Polls on the proposal, after the first and second failed fundraising, and on the result. */
  polls: Record<0 | 1 | 2 | 3, Poll>;
  target: Amount;
  raised: Amount;
  /** Maximum investment of an account; unlimited if undefined. */
  quota?: Amount;
  invested: Map<string, Amount>;
  /** Ids of the accounts that have accepted the risk notice. */
  informed: Set<string>;
  /** Days chosen by the owner after a failed fundraising. */
  days: { firstVote?: number; extension?: number; secondVote?: number };
  newCirculation: readonly [type: 1 | 2, amount: number];
  teamShare: number;
  memberIds: readonly string[];
  subProjects: readonly SubProject[];
};

/** Account that leads the project. */
export const ownerOf = ({ projects }: World, { projectId }: Roadmap) =>
  projects.find(({ id }) => id === projectId)?.memberIds[0];

export const tasksOf = ({ subProjects }: Roadmap) => subProjects.flatMap(({ tasks }) => tasks);

/** Part of a period, with limits from 0 to 1. */
export const subPeriod = ({ start, end }: Period, from: number, to: number): Period => ({
  start: start + (end - start) * from,
  end: start + (end - start) * to,
});

/** Period of a milestone within its task. */
export const periodOf = (roadmap: Roadmap, task: SubTask, milestone: Milestone) => {
  const index = task.milestones.indexOf(milestone);
  const count = task.milestones.length;
  return subPeriod(subPeriod(roadmap.execution, ...task.part), index / count, (index + 1) / count);
};

/** 0 not started, 1 in progress, 2 awaiting confirmation, 3 failed, 4 completed. */
export const milestoneStatus = (
  roadmap: Roadmap,
  task: SubTask,
  milestone: Milestone,
  now: number,
) => {
  if (milestone.isDone) return 4;
  if ([14, 15, 16].includes(roadmap.status)) return 3;
  const { start, end } = periodOf(roadmap, task, milestone);
  if (roadmap.status !== 13 || now < start) return 0;
  return now < end ? 1 : 2;
};

/** Milestones that await the confirmation of an account. */
export const openMilestones = (roadmap: Roadmap, accountId: string, now: number) =>
  tasksOf(roadmap)
    .filter(({ memberIds }) => memberIds.includes(accountId))
    .flatMap(task =>
      task.milestones.filter(
        milestone =>
          milestoneStatus(roadmap, task, milestone, now) === 2 && !milestone.voters.has(accountId),
      ),
    );
