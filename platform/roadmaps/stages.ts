import type { RoadmapStatus } from '@/features/roadmaps/shared/model';
import { DAY_MS } from '../base/durations';
import type { World } from '../base/world';
import { finishPoll, hasPassed } from './polls';
import { milestoneStatus, ownerOf, periodOf, tasksOf, type Period, type Roadmap } from './roadmap';

type PeriodName = 'vote' | 'fundraising' | 'execution' | 'decision' | 'acceptance';

/** End of a status by the clock, with the status that follows. */
type Step = readonly [
  period: PeriodName,
  edge: keyof Period,
  next: (roadmap: Roadmap) => RoadmapStatus,
];

const isFunded = ({ raised, target }: Roadmap) => raised >= target;

/**
 * Scheduled status changes. In 9 and 11 the owner has to act, and the other missing ones are final.
 */
const STEPS: Partial<Record<RoadmapStatus, Step>> = {
  2: ['vote', 'start', () => 3],
  3: ['vote', 'end', ({ polls }) => (hasPassed(polls[0]) ? 6 : 5)],
  6: ['fundraising', 'start', () => 7],
  7: ['fundraising', 'end', roadmap => (isFunded(roadmap) ? 8 : 9)],
  8: ['execution', 'start', () => 13],
  10: ['decision', 'end', ({ polls }) => (hasPassed(polls[1]) ? 17 : 16)],
  12: ['decision', 'end', ({ polls }) => (hasPassed(polls[2]) ? 8 : 16)],
  13: ['execution', 'end', () => 14],
  14: ['acceptance', 'end', ({ polls }) => (hasPassed(polls[3]) ? 15 : 16)],
  17: ['fundraising', 'end', roadmap => (isFunded(roadmap) ? 8 : 11)],
};

const postpone = (period: Period, earliest: number) => {
  const late = Math.max(earliest - period.start, 0);
  period.start += late;
  period.end += late;
};

const ENTER_ACTIONS: Partial<Record<RoadmapStatus, (roadmap: Roadmap, time: number) => void>> = {
  8: ({ execution }, time) => postpone(execution, time + DAY_MS),
  14: (roadmap, time) => {
    roadmap.acceptance = { start: time, end: time + 7 * DAY_MS };
  },
  17: ({ fundraising, execution, days }, time) => {
    fundraising.end = time + (days.extension ?? 30) * DAY_MS;
    postpone(execution, fundraising.end + DAY_MS);
  },
};

/** Message types that ask the owner to set the days of the next stage. */
const OWNER_MESSAGES: Partial<Record<RoadmapStatus, number>> = { 9: 44, 11: 46 };
/** Message types that invite all accounts to a vote. */
const VOTE_MESSAGES: Partial<Record<RoadmapStatus, number>> = { 3: 42, 10: 43, 12: 45, 14: 47 };
const MILESTONE_MESSAGE = 48;

/** Sends messages to the accounts that can act in the current status. */
export const notify = (world: World, roadmap: Roadmap, time: number, isRead = false) => {
  const { status, id: businessId } = roadmap;
  const push = (accountId: string, type: number) =>
    world.messages.push({ accountId, type, businessId, time, isRead });
  const [ownerMessage, voteMessage] = [OWNER_MESSAGES[status], VOTE_MESSAGES[status]];
  const owner = world.accounts.byId(ownerOf(world, roadmap) ?? '');
  if (ownerMessage && owner) push(owner.id, ownerMessage);
  if (voteMessage) world.accounts.all.forEach(({ id }) => push(id, voteMessage));
};

/**
 * Schedules the messages that ask the members of a task to confirm a milestone once its period is
 * over.
 */
const scheduleMilestoneMessages = (world: World, roadmap: Roadmap) => {
  const now = world.clock.now();
  for (const task of tasksOf(roadmap)) {
    for (const milestone of task.milestones) {
      const { end } = periodOf(roadmap, task, milestone);
      if (end <= now) continue;
      world.due.at(end, time => {
        if (milestoneStatus(roadmap, task, milestone, time) !== 2) return;
        const members = world.accounts.all.filter(({ id }) => task.memberIds.includes(id));
        members.forEach(({ id: accountId }) =>
          world.messages.push({ accountId, type: MILESTONE_MESSAGE, businessId: roadmap.id, time }),
        );
      });
    }
  }
};

export const schedule = (world: World, roadmap: Roadmap) => {
  const { status } = roadmap;
  if (status === 13) scheduleMilestoneMessages(world, roadmap);
  const [period, edge] = STEPS[status] ?? [];
  if (!period || !edge) return;
  const due = roadmap[period][edge];
  world.due.at(due, time => {
    // the stage may already have ended by a control function
    if (roadmap.status === status && roadmap[period][edge] === due) endStage(world, roadmap, time);
  });
};

export const enterStatus = (
  world: World,
  roadmap: Roadmap,
  status: RoadmapStatus,
  time: number,
) => {
  roadmap.status = status;
  ENTER_ACTIONS[status]?.(roadmap, time);
  notify(world, roadmap, time);
  schedule(world, roadmap);
};

const endStage = (world: World, roadmap: Roadmap, time: number) => {
  const [period, edge, next] = STEPS[roadmap.status] ?? [];
  if (!period || !edge || !next) throw new Error(`Status ${roadmap.status} has no scheduled end.`);
  roadmap[period][edge] = time;
  enterStatus(world, roadmap, next(roadmap), time);
};

/** Stages in which other users vote (in the given poll) or invest. */
export const OPEN_TO_OTHERS: Partial<
  Record<RoadmapStatus, readonly [name: string, poll?: 0 | 1 | 2 | 3]>
> = {
  3: ['vote on the proposal', 0],
  7: ['fundraising'],
  10: ['vote after the first shortfall', 1],
  12: ['vote after the second shortfall', 2],
  14: ['vote on the result', 3],
  17: ['extended fundraising'],
};

/** Adds votes or investments of other users, so that the stage succeeds or fails. */
const simulateOthers = (roadmap: Roadmap, succeeds: boolean) => {
  const open = OPEN_TO_OTHERS[roadmap.status];
  if (!open) return;
  const [, poll] = open;
  if (poll !== undefined) finishPoll(roadmap.polls[poll], succeeds);
  else if (succeeds !== isFunded(roadmap))
    roadmap.raised = succeeds ? roadmap.target : (roadmap.target * 3n) / 5n;
};

/** Ends the current stage, optionally with a given result. */
export const endNow = (world: World, roadmap: Roadmap, succeeds?: boolean) => {
  if (succeeds !== undefined) simulateOthers(roadmap, succeeds);
  endStage(world, roadmap, world.clock.now());
};
