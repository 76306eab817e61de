/*
 * Moves a roadmap from a failed fundraising into the vote on what follows: status 9 leads to 10,
 * status 11 to 12. The status, type and days are checked before anything is written. Then the
 * days, the decision period and the new status follow, based on one clock reading.
 */
import { DAY_MS } from '../base/durations';
import type { World } from '../base/world';
import { refuse, type RefusalRow } from '../http/refusal';
import type { Roadmap } from './roadmap';
import { enterStatus } from './stages';

const NOTHING_TO_SET: RefusalRow = [6106, '当前状态不可设置', 'There is nothing to set now'];

const isBetween = (value: number, minimum: number, maximum: number) =>
  Number.isInteger(value) && value >= minimum && value <= maximum;

/**
 * Sets the length of the vote after a failed fundraising and, after the first one, of its
 * extension.
 */
export const setDays = (
  world: World,
  roadmap: Roadmap,
  /** 1 after the first failed fundraising, 2 after the second. */
  type: number,
  voteDays: number,
  extension?: number,
) => {
  const { status, fundraising } = roadmap;
  if (status !== 9 && status !== 11) return refuse(NOTHING_TO_SET);
  if (type !== (status === 9 ? 1 : 2)) refuse('badRequest', 'type');
  if (!isBetween(voteDays, 3, 7)) refuse('badRequest', 'voteDaysCount');
  if (status === 9) {
    // A part day counts as a full one: 9.5 days give 10, so the extension may be 1 to 20 days. A
    // missing extension counts as 0 and is refused.
    const fundraisingDays = Math.max(Math.ceil((fundraising.end - fundraising.start) / DAY_MS), 1);
    if (!isBetween(extension ?? 0, 1, 2 * fundraisingDays)) refuse('badRequest', 'foundDaysCount');
    roadmap.days = { firstVote: voteDays, extension };
  } else roadmap.days.secondVote = voteDays;
  const now = world.clock.now();
  roadmap.decision = { start: now, end: now + voteDays * DAY_MS };
  enterStatus(world, roadmap, status === 9 ? 10 : 12, now);
  return true;
};
