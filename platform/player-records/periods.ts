const DAY_MS = 86_400_000;
/** Days begin at the midnight of UTC+8. */
const AHEAD_MS = 8 * 3_600_000;

export const startOfDay = (time: number) =>
  Math.floor((time + AHEAD_MS) / DAY_MS) * DAY_MS - AHEAD_MS;

const asDate = (time: number) => new Date(time + AHEAD_MS);

/** Points are cleared then: on Mondays at midnight. */
export const startOfWeek = (time: number) =>
  startOfDay(time) - ((asDate(time).getUTCDay() + 6) % 7) * DAY_MS;

const startOfMonth = (time: number) => startOfDay(time) - (asDate(time).getUTCDate() - 1) * DAY_MS;

const STARTS: Readonly<Record<string, (time: number) => number>> = {
  TODAY: startOfDay,
  WEEK: startOfWeek,
  MONTH: startOfMonth,
  ALL: () => -Infinity,
};

/** When a period of the app began; nothing for one that the platform does not know. */
export const startOfPeriod = (period: string, now: number) => STARTS[period]?.(now);

/** Names the week of a time by its Monday: "2026-04-27". */
export const weekOf = (time: number) => asDate(startOfWeek(time)).toISOString().slice(0, 10);
