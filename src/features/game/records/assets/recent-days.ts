import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';
import type { PointDay, PointRecentSummary } from '../api';

dayjs.extend(utc);

const DATE = 'YYYY-MM-DD';
const SHOWN = 7;

/**
 * The latest seven days. Missing days are filled with 0 points, up to the latest known day, or up to `today`
 * if there is none.
 */
export const recentDays = (days: PointRecentSummary['days'], today: string): PointDay[] => {
  const latest = (Array.isArray(days) ? days : [])
    .filter(day => day?.date)
    .sort((one, other) => (one.date < other.date ? -1 : 1))
    .slice(-SHOWN);
  if (latest.length === SHOWN) return latest;
  const anchor = dayjs.utc(latest.at(-1)?.date ?? today);
  // the server may be a day ahead of the phone, so its own mark for today has priority
  const isTodayMarked = latest.some(day => day.today);
  return Array.from({ length: SHOWN }, (_, place) => {
    const date = anchor.subtract(SHOWN - 1 - place, 'day').format(DATE);
    const known = latest.find(day => day.date === date);
    return known ?? { date, points: 0, completed: false, today: !isTodayMarked && date === today };
  });
};

/** Current date in the time zone of the phone. */
export const localToday = () => dayjs().format(DATE);
