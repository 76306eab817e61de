import type { RoadmapStatus } from '@/features/roadmaps/shared/model';
import type { World } from '../base/world';
import type { Amount } from '../ledger/amounts';

export const DAY_MS = 86_400_000;

export type Period = { start: number; end: number };

type Milestone = {
  id: string;
  name: string;
  description: string;
  pow: number;
  isDone: boolean;
  /** So many members have to say that it is done. */
  votesNeeded: number;
  voters: Set<string>;
};

export type SubTask = {
  id: string;
  title: string;
  description: string;
  /** When it is worked on, as parts of the execution. Its milestones share that time equally. */
  part: readonly [from: number, to: number];
  raised: Amount;
  target: Amount;
  powPerDay: number;
  memberIds: readonly string[];
  milestones: readonly Milestone[];
};

export type SubProject = { id: string; name: string; tasks: readonly SubTask[] };

export type Choice = 'agree' | 'disagree' | 'giveUp';

/** Numbers of votes from institutions, projects, users and other holders. */
export type Holders = [org: number, project: number, user: number, other: number];

export type Poll = {
  votes: Record<Choice, Holders>;
  /** How many could vote. */
  electorate: number;
  /** What each account chose: 1 to agree, 0 to disagree. */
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
  /** The vote on what happens after a shortfall, and the one on the result. */
  decision: Period;
  acceptance: Period;
  /** On the proposal, after the first and the second shortfall, and on the result. */
  polls: Record<0 | 1 | 2 | 3, Poll>;
  target: Amount;
  raised: Amount;
  /** What one account may invest; without it there is no limit. */
  quota?: Amount;
  invested: Map<string, Amount>;
  /** Who has read the notice on the risks. */
  informed: Set<string>;
  /** What the owner chose after a shortfall. */
  days: { firstVote?: number; extension?: number; secondVote?: number };
  newCirculation: readonly [type: 1 | 2, amount: number];
  teamShare: number;
  memberIds: readonly string[];
  subProjects: readonly SubProject[];
};

/** The account that leads the project. */
export const ownerOf = ({ projects }: World, { projectId }: Roadmap) =>
  projects.find(({ id }) => id === projectId)?.memberIds[0];

export const tasksOf = ({ subProjects }: Roadmap) => subProjects.flatMap(({ tasks }) => tasks);

/** A stretch of a period, given in parts of it. */
export const stretch = ({ start, end }: Period, from: number, to: number): Period => ({
  start: start + (end - start) * from,
  end: start + (end - start) * to,
});

/** When a milestone of a task is worked on. */
export const periodOf = (roadmap: Roadmap, task: SubTask, milestone: Milestone) => {
  const place = task.milestones.indexOf(milestone);
  const count = task.milestones.length;
  return stretch(stretch(roadmap.execution, ...task.part), place / count, (place + 1) / count);
};

/** 0 not begun, 1 worked on, 2 open for the vote on its completion, 3 missed, 4 done. */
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

/** Milestones whose completion the account is still to confirm. */
export const openMilestones = (roadmap: Roadmap, accountId: string, now: number) =>
  tasksOf(roadmap)
    .filter(({ memberIds }) => memberIds.includes(accountId))
    .flatMap(task =>
      task.milestones.filter(
        milestone =>
          milestoneStatus(roadmap, task, milestone, now) === 2 && !milestone.voters.has(accountId),
      ),
    );
