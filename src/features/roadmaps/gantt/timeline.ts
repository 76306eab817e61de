import { DAY_MS, platformDays, readServerTime, twoDigits } from '@/core/formats/times';

export type ViewMode = 'week' | 'month' | 'year';

/*
 * Dates are whole days since 1970 in the platform's time zone, so that daylight saving time on the phone does not shift
 * the bars.
 */

const fieldsOf = (day: number) => {
  const date = new Date(day * DAY_MS);
  return { year: date.getUTCFullYear(), month: date.getUTCMonth(), date: date.getUTCDate() };
};

/** `month` may be outside 0 to 11. */
const dayOf = (year: number, month: number, date: number) => Date.UTC(year, month, date) / DAY_MS;

/** Same day of another month, or its last day if the month is shorter. */
const addMonths = (day: number, months: number) => {
  const { year, month, date } = fieldsOf(day);
  const last = dayOf(year, month + months + 1, 0);
  return Math.min(dayOf(year, month + months, date), last);
};

/** 0 for Monday, the first day of the week. */
const weekday = (day: number) => (((day + 3) % 7) + 7) % 7;

type Cell = {
  label: string;
  /** Header text while the cell is at the left edge. */
  period: string;
};

export type Timeline = {
  mode: ViewMode;
  cellWidth: number;
  /** First day of the first cell. */
  start: number;
  cells: readonly Cell[];
  /** Index of the cell that contains today. */
  today: number;
  /** Horizontal position of the line for today, in points. */
  todayX: number;
};

/** Number of cells that fit into the window. */
const VISIBLE_CELLS = { week: 3.5, month: 7, year: 2.5 } as const;

const range = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, place) => first + place);

const dayCell = (day: number): Cell => {
  const { year, month, date } = fieldsOf(day);
  return { label: String(date), period: `${year}/${twoDigits(month + 1)}` };
};

const createYearTimeline = (today: number, cellWidth: number): Timeline => {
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

/**
 * The week and month views have a cell for each day, from half a year ago to half a year ahead. The year view has one
 * for each month of five years, with the current year in the middle.
 */
export const createTimeline = (mode: ViewMode, now: number, windowWidth: number): Timeline => {
  const today = Math.floor(platformDays(now));
  const cellWidth = windowWidth / VISIBLE_CELLS[mode];
  if (mode === 'year') return createYearTimeline(today, cellWidth);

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

/** Horizontal position of a server time on the timeline, in points. NaN without a time. */
export const placeOf = ({ mode, start, cellWidth }: Timeline, time: string | null | undefined) => {
  const days = platformDays(readServerTime(time));
  if (mode !== 'year' || Number.isNaN(days)) return (days - start) * cellWidth;
  const { year, month, date } = fieldsOf(Math.floor(days));
  const first = fieldsOf(start);
  const months = (year - first.year) * 12 + month - first.month;
  // every month has the width of 31 days
  return (months + (date - 1 + (days % 1)) / 31) * cellWidth;
};

/** Whether the cell with this index is a Saturday or Sunday. Cells of the year view are months and never are. */
export const isWeekend = ({ mode, start }: Timeline, cell: number) =>
  mode !== 'year' && weekday(start + cell) >= 5;
