import { platformDays, readServerTime } from '@/core/formats/times';

export type ViewMode = 'week' | 'month' | 'year';

const DAY_MS = 86_400_000;

/*
 * Dates are whole days since 1970, as the platform's calendar counts them: no change of the phone's clock in
 * spring or autumn moves a bar.
 */

const fieldsOf = (day: number) => {
  const date = new Date(day * DAY_MS);
  return { year: date.getUTCFullYear(), month: date.getUTCMonth(), date: date.getUTCDate() };
};

/** `month` may lie outside 0 to 11. */
const dayOf = (year: number, month: number, date: number) => Date.UTC(year, month, date) / DAY_MS;

/** The same day of another month, or the last one where the month is shorter. */
const addMonths = (day: number, months: number) => {
  const { year, month, date } = fieldsOf(day);
  const last = dayOf(year, month + months + 1, 0);
  return Math.min(dayOf(year, month + months, date), last);
};

/** 0 for Monday, with which weeks start here. */
const weekday = (day: number) => (((day + 3) % 7) + 7) % 7;

type Cell = {
  label: string;
  /** What the header says while the cell stands at the left edge. */
  period: string;
};

export type Timeline = {
  mode: ViewMode;
  cellWidth: number;
  /** The day at which the first cell begins. */
  start: number;
  cells: readonly Cell[];
  /** The place of today's cell. */
  today: number;
  /** Where the line of today stands, in points from the start. */
  todayX: number;
};

/** Widths of the window that hold one cell. */
const CELLS_IN_SIGHT = { week: 3.5, month: 7, year: 2.5 } as const;

const range = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, place) => first + place);

const twoDigits = (value: number) => String(value).padStart(2, '0');

const dayCell = (day: number): Cell => {
  const { year, month, date } = fieldsOf(day);
  return { label: String(date), period: `${year}/${twoDigits(month + 1)}` };
};

const monthLine = (today: number, cellWidth: number): Timeline => {
  const { year, month, date } = fieldsOf(today);
  const place = 24 + month;
  const third = date > 20 ? 2 : date > 10 ? 1 : 0;
  return {
    mode: 'year',
    cellWidth,
    start: dayOf(year - 2, 0, 1),
    cells: range(0, 59).map(cell => ({
      label: `${(cell % 12) + 1}月`,
      period: String(year - 2 + Math.floor(cell / 12)),
    })),
    today: place,
    todayX: (place + (2 * third + 1) / 6) * cellWidth,
  };
};

/** Half a year to both sides of today in days, or two years in months. */
export const createTimeline = (mode: ViewMode, now: number, windowWidth: number): Timeline => {
  const today = Math.floor(platformDays(now));
  const cellWidth = windowWidth / CELLS_IN_SIGHT[mode];
  if (mode === 'year') return monthLine(today, cellWidth);

  const first = addMonths(today, -6);
  const last = addMonths(today, 6);
  const isWeek = mode === 'week';
  const start = isWeek ? first - weekday(first) : first - fieldsOf(first).date + 1;
  const end = isWeek ? last + 6 - weekday(last) : addMonths(last - fieldsOf(last).date + 1, 1) - 1;
  const place = today - start;
  return {
    mode,
    cellWidth,
    start,
    cells: range(start, end).map(dayCell),
    today: place,
    todayX: (place + 0.5) * cellWidth,
  };
};

/** Where a time of the server stands, in points from the start of the timeline; NaN without a time. */
export const placeOf = ({ mode, start, cellWidth }: Timeline, time: string | null | undefined) => {
  const days = platformDays(readServerTime(time));
  if (mode !== 'year' || Number.isNaN(days)) return (days - start) * cellWidth;
  const { year, month, date } = fieldsOf(Math.floor(days));
  const first = fieldsOf(start);
  const months = (year - first.year) * 12 + month - first.month;
  // every month has the width of 31 days
  return (months + (date - 1 + (days % 1)) / 31) * cellWidth;
};

/** Saturdays and Sundays, counted from the first cell; a month has none. */
export const isWeekend = ({ mode, start }: Timeline, cell: number) =>
  mode !== 'year' && weekday(start + cell) >= 5;
