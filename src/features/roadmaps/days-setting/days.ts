import { DAY_MS, readServerTime } from '@/core/formats/times';
import type { OwnerChoice } from '../api';
import type { RecruitmentProgress, RoadmapSettingHistory } from '../shared/records';

/** Possible durations of a vote after a shortfall, in days. */
export const VOTE_DAYS = [3, 4, 5, 6, 7];

/** Duration of the fundraising and its maximum extension, in days. */
export const extensionLimits = (progress: RecruitmentProgress) => {
  const start = readServerTime(progress.fundraisingStartTime);
  const lasted = (readServerTime(progress.fundraisingEndTime) - start) / DAY_MS;
  const period = Math.max(1, Math.ceil(lasted || 0));
  return { period, max: 2 * period };
};

/** Reduces typed text to a number of days, limited to `max`. `isCut` says that it was higher. */
export const typeDays = (input: string, max: number) => {
  const digits = input.replace(/\D/g, '');
  const isCut = Number(digits) > max;
  return { days: isCut ? String(max) : digits, isCut };
};

type Chosen = { vote: number | undefined; extension: number | undefined };

/** Durations that the owner chose after the first (1) or second shortfall; undefined if not chosen. */
export const chosenDays = (
  type: number,
  history: RoadmapSettingHistory | null | undefined,
  max: number,
): Chosen => {
  if (type !== 1) return { vote: history?.secondFailVoteDays || undefined, extension: undefined };
  const extension = history?.firstFailFundDays || undefined;
  return {
    vote: history?.firstFailVoteDays || undefined,
    extension: extension && Math.min(extension, max),
  };
};

/** Whether exactly this choice is saved on the server. */
export const isSaved = (choice: OwnerChoice, history: RoadmapSettingHistory | null | undefined) => {
  const { vote, extension } = chosenDays(choice.type, history, Infinity);
  return vote === choice.voteDaysCount && extension === choice.foundDaysCount;
};
