/*
 * Turns amounts, finished milestones and remaining milliseconds into fractions, percentages and
 * texts. Fractions are rounded to four decimals, and a total of zero gives 0 instead of a division
 * by zero.
 */
import { DAY_MS, HOUR_MS, MINUTE_MS } from '../base/durations';
import { toNumber, type Amount } from '../ledger/amounts';
import { tasksOf, type Roadmap, type SubTask } from './roadmap';

const ratio = (part: number, total: number) => (total ? Number((part / total).toFixed(4)) : 0);

/**
 * The rounding removes floating-point residue: 0.07 * 100 is 7.000000000000001 and becomes 7.
 */
export const percent = (fraction: number) => Number((fraction * 100).toFixed(2));

export const raisedRatio = ({ raised, target }: { raised: Amount; target: Amount }) =>
  ratio(toNumber(raised), toNumber(target));

export const partsOf = (left: number) => {
  const days = Math.floor(left / DAY_MS);
  const hours = Math.floor((left % DAY_MS) / HOUR_MS);
  const minutes = Math.floor((left % HOUR_MS) / MINUTE_MS);
  return { days, hours, minutes, text: `${days}天${hours}小时${minutes}分` };
};

/** Remaining time such as "3天5小时" or "5小时12分"; empty if it is over. */
export const timeLeft = (left: number) => {
  if (left <= 0) return '';
  const { days, hours, minutes } = partsOf(left);
  // Minutes are dropped once there are full days, so 3 days and 20 minutes become "3天".
  if (days) return hours ? `${days}天${hours}小时` : `${days}天`;
  return hours ? `${hours}小时${minutes}分` : `${minutes}分`;
};

export const finishedRatio = ({ milestones }: SubTask) =>
  ratio(milestones.filter(({ isDone }) => isDone).length, milestones.length);

/** Share of the finished work on all tasks, from 0 to 1. */
export const executionRatio = (roadmap: Roadmap) => {
  // Tasks weigh the same whatever their number of milestones: 0.5 and 1 give 0.75.
  const tasks = tasksOf(roadmap);
  return ratio(
    tasks.reduce((total, task) => total + finishedRatio(task), 0),
    tasks.length,
  );
};
