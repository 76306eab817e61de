import { platformNow, twoDigits } from '@/core/formats/times';

export type Month = { year: number; month: number };

export const thisMonth = (): Month => {
  const now = platformNow();
  return { year: now.getFullYear(), month: now.getMonth() + 1 };
};

/** First and last second of a month, in the server's format. */
export const periodOf = ({ year, month }: Month) => {
  const start = `${year}-${twoDigits(month)}`;
  // day 0 of the next month is the last day of this one
  const days = new Date(year, month, 0).getDate();
  return { startTime: `${start}-01 00:00:00`, endTime: `${start}-${days} 23:59:59` };
};

/** Month of a server time. */
export const monthOf = (time: string): Month => {
  const [year, month] = time.split('-');
  return { year: Number(year), month: Number(month) };
};
