import {
  calcDateNum,
  compareDay,
  endOfDay,
  getDaysInMonth,
  getFirstDayOfMonth,
  startOfDay,
} from './dates';

export type CalendarType = 'single' | 'multiple' | 'range';

/** From the start of the first day to the end of the last day. */
export type Range = readonly [start?: Date, end?: Date];

export type Selection = {
  /** The selected day or month, or all days of a multiple selection. */
  selected?: Date | readonly Date[];
  range: Range;
};

export const isList = (selected: Selection['selected']): selected is readonly Date[] =>
  Array.isArray(selected);

/** One day, several, or the ends of a range. */
export type DefaultDate = Date | readonly (Date | undefined)[];

type Opening = {
  type: CalendarType;
  defaultDate?: DefaultDate;
  minDate?: Date;
  today: Date;
};

/** Displayed date and selection on opening. Without a default, the last selection stays. */
export const openCalendar = (
  last: Selection,
  { type, defaultDate, minDate, today }: Opening,
): { date: Date; selection: Selection } => {
  if (!defaultDate) {
    const date = minDate && compareDay(today, minDate) < 0 ? minDate : today;
    return { date, selection: last };
  }
  const days = defaultDate instanceof Date ? [defaultDate] : defaultDate;
  const [first, second] = days;
  const date = first ?? today;
  if (type === 'single') return { date, selection: { ...last, selected: first } };
  if (type === 'multiple') {
    return { date, selection: { ...last, selected: days.filter(day => day !== undefined) } };
  }
  if (days.length === 0) return { date, selection: last };
  const range: Range = [first && startOfDay(first), second && endOfDay(second)];
  return { date, selection: { ...last, range } };
};

/** The selection if it is complete, or undefined. */
export const confirmable = (type: CalendarType, { selected, range: [start, end] }: Selection) => {
  if (type === 'range') return start && end && [start, end];
  return isList(selected) && selected.length === 0 ? undefined : selected;
};

type RangeLimits = {
  allowSameDay: boolean;
  /** Maximum length of a range in days, including both ends. */
  maxRange?: number;
  /** Called if the range would be too long. */
  onTooLong?: () => void;
};

/** Range after a tap on a day. The second tap ends it, unless that day is before the start. */
export const extendRange = ([start, end]: Range, day: Date, limits: RangeLimits): Range => {
  const anew = [startOfDay(day)] as const;
  if (!start || end) return anew;
  const order = compareDay(day, start);
  if (order < 0 || (order === 0 && !limits.allowSameDay)) return anew;
  if (limits.maxRange !== undefined && calcDateNum(start, day) > limits.maxRange) {
    limits.onTooLong?.();
    return anew;
  }
  return [start, endOfDay(day)];
};

/** Removes the day if it is selected, or else appends it. */
export const toggleDay = (selected: Selection['selected'], day: Date): readonly Date[] => {
  const days = isList(selected) ? selected : [];
  const others = days.filter(other => compareDay(other, day) !== 0);
  return others.length < days.length ? others : [...days, day];
};

export type DayType = 'disabled' | 'selected' | 'start' | 'end' | 'start-end' | 'middle';

type DayLimits = { type: CalendarType; minDate?: Date; maxDate?: Date };

export const dayType = (
  day: Date,
  { selected, range: [start, end] }: Selection,
  { type, minDate, maxDate }: DayLimits,
): DayType | undefined => {
  if (minDate && compareDay(day, minDate) < 0) return 'disabled';
  if (maxDate && compareDay(day, maxDate) > 0) return 'disabled';
  if (type !== 'range') {
    const days = isList(selected) ? selected : selected ? [selected] : [];
    return days.some(other => compareDay(other, day) === 0) ? 'selected' : undefined;
  }
  const afterStart = start && compareDay(day, start);
  const afterEnd = end && compareDay(day, end);
  if (afterStart === 0) return afterEnd === 0 ? 'start-end' : 'start';
  if (afterEnd === 0) return 'end';
  return afterStart === 1 && afterEnd === -1 ? 'middle' : undefined;
};

/** Grid of six weeks with the days of a month. Cells outside of the month are undefined. */
export const monthGrid = (month: Date, firstDayOfWeek: number) => {
  const before = (getFirstDayOfMonth(month) - firstDayOfWeek + 7) % 7;
  const days = getDaysInMonth(month);
  return Array.from({ length: 42 }, (_, cell) => {
    const day = cell - before + 1;
    if (day < 1 || day > days) return undefined;
    return new Date(month.getFullYear(), month.getMonth(), day);
  });
};
