import { DAY_MS, twoDigits } from '@/core/formats/times';

/* Dates in the phone's time zone. Comparisons ignore the time of day. */

export const startOfDay = (date: Date) =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate());

export const endOfDay = (date: Date) =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate(), 23, 59, 59, 999);

/** 0 for the same day, 1 if `a` is a later day, -1 if it is an earlier one. */
export const compareDay = (a: Date, b: Date) =>
  Math.sign(startOfDay(a).getTime() - startOfDay(b).getTime());

const firstOf = (date: Date, years: number, months: number) =>
  new Date(date.getFullYear() + years, date.getMonth() + months, 1);

export const getNextMonth = (date: Date) => firstOf(date, 0, 1);
export const getPrevMonth = (date: Date) => firstOf(date, 0, -1);
export const getNextYear = (date: Date) => firstOf(date, 1, 0);
export const getPrevYear = (date: Date) => firstOf(date, -1, 0);

export const getDaysInMonth = (date: Date) =>
  new Date(date.getFullYear(), date.getMonth() + 1, 0).getDate();

/** Weekday of the first day of the month, 0 for Sunday. */
export const getFirstDayOfMonth = (date: Date) => firstOf(date, 0, 0).getDay();

/** The same day of another month, or that month's last day if it is too short. */
export const moveTo = (date: Date, year: number, month: number) => {
  const last = getDaysInMonth(new Date(year, month));
  return new Date(year, month, Math.min(date.getDate(), last));
};

/**
 * Number of days from `a` to `b`, including both. Rounded, because a day has 23 or 25 hours when daylight
 * saving time starts or ends.
 */
export const calcDateNum = (a: Date, b: Date) =>
  Math.round((startOfDay(b).getTime() - startOfDay(a).getTime()) / DAY_MS) + 1;

/** Replaces the first occurrence of each token. */
export const formatDate = (date: Date, template = 'YYYY-MM-DD') =>
  template
    .replace('YYYY', String(date.getFullYear()))
    .replace('MM', twoDigits(date.getMonth() + 1))
    .replace('DD', twoDigits(date.getDate()))
    .replace('HH', twoDigits(date.getHours()))
    .replace('mm', twoDigits(date.getMinutes()))
    .replace('ss', twoDigits(date.getSeconds()));
