import { DAY_MS, HOUR_MS } from '../base/durations';
/** Offset of UTC+8, in which days start at midnight. */
const UTC_OFFSET_MS = 8 * HOUR_MS;

export const startOfDay = (time: number) =>
  Math.floor((time + UTC_OFFSET_MS) / DAY_MS) * DAY_MS - UTC_OFFSET_MS;

const asDate = (time: number) => new Date(time + UTC_OFFSET_MS);

/** Monday at midnight, when the weekly points are reset. */
export const startOfWeek = (time: number) =>
  startOfDay(time) - ((asDate(time).getUTCDay() + 6) % 7) * DAY_MS;

const startOfMonth = (time: number) => startOfDay(time) - (asDate(time).getUTCDate() - 1) * DAY_MS;

const STARTS: Readonly<Record<string, (time: number) => number>> = {
  TODAY: startOfDay,
  WEEK: startOfWeek,
  MONTH: startOfMonth,
  ALL: () => -Infinity,
};

/** Start of a period that the app requests; undefined for an unknown period. */
export const startOfPeriod = (period: string, now: number) => STARTS[period]?.(now);

/** Key of a week, which is the date of its Monday: "2026-04-27". */
export const weekOf = (time: number) => asDate(startOfWeek(time)).toISOString().slice(0, 10);
