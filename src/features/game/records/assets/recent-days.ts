import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';
import type { PointDay, PointRecentSummary } from '../api';

dayjs.extend(utc);

const DATE = 'YYYY-MM-DD';
const SHOWN = 7;

/**
 * The seven days of the card. Where the platform tells of fewer, the days up to its latest one, or up to `today`
 * when it tells of none, are filled up with empty ones.
 */
export const recentDays = (days: PointRecentSummary['days'], today: string): PointDay[] => {
  const latest = (Array.isArray(days) ? days : [])
    .filter(day => day?.date)
    .sort((one, other) => (one.date < other.date ? -1 : 1))
    .slice(-SHOWN);
  if (latest.length === SHOWN) return latest;
  const anchor = dayjs.utc(latest.at(-1)?.date ?? today);
  // the platform's day may have begun before the phone's
  const isTold = latest.some(day => day.today);
  return Array.from({ length: SHOWN }, (_, place) => {
    const date = anchor.subtract(SHOWN - 1 - place, 'day').format(DATE);
    const known = latest.find(day => day.date === date);
    return known ?? { date, points: 0, completed: false, today: !isTold && date === today };
  });
};

/** The date on the phone's calendar. */
export const localToday = () => dayjs().format(DATE);
