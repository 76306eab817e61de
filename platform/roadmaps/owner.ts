import type { World } from '../base/world';
import { refuse, type RefusalRow } from '../http/refusal';
import { DAY_MS, type Roadmap } from './roadmap';
import { enter } from './stages';

const SETTLED: RefusalRow = [6106, '当前状态不可设置', 'There is nothing to set now'];

const isBetween = (value: number, least: number, most: number) =>
  Number.isInteger(value) && value >= least && value <= most;

/** The owner says how long the vote after a shortfall lasts, and after the first also how long an extension. */
export const setDays = (
  world: World,
  roadmap: Roadmap,
  /** 1 after the first shortfall, 2 after the second. */
  type: number,
  voteDays: number,
  extension?: number,
) => {
  const { status, fundraising } = roadmap;
  if (status !== 9 && status !== 11) return refuse(SETTLED);
  if (type !== (status === 9 ? 1 : 2)) refuse('badRequest', 'type');
  if (!isBetween(voteDays, 3, 7)) refuse('badRequest', 'voteDaysCount');
  if (status === 9) {
    const lasted = Math.max(Math.ceil((fundraising.end - fundraising.start) / DAY_MS), 1);
    if (!isBetween(extension ?? 0, 1, 2 * lasted)) refuse('badRequest', 'foundDaysCount');
    roadmap.days = { firstVote: voteDays, extension };
  } else roadmap.days.secondVote = voteDays;
  const now = world.clock.now();
  roadmap.decision = { start: now, end: now + voteDays * DAY_MS };
  enter(world, roadmap, status === 9 ? 10 : 12, now);
  return true;
};
