import { readServerTime } from '@/core/formats/times';
import type { OwnerChoice, RecruitmentProgress, RoadmapSettingHistory } from '../api';

const DAY_MS = 86_400_000;

/** Days that a vote after a shortfall can last. */
export const VOTE_DAYS = [3, 4, 5, 6, 7];

/** How many days the fundraising lasted, and the most by which it can be extended. */
export const extensionLimits = (progress: RecruitmentProgress) => {
  const start = readServerTime(progress.fundraisingStartTime);
  const lasted = (readServerTime(progress.fundraisingEndTime) - start) / DAY_MS;
  const period = Math.max(1, Math.ceil(lasted || 0));
  return { period, most: 2 * period };
};

/** What a typed number of days becomes; nothing may be typed above the most. */
export const typeDays = (input: string, most: number) => {
  const digits = input.replace(/\D/g, '');
  const isCut = Number(digits) > most;
  return { days: isCut ? String(most) : digits, isCut };
};

type Chosen = { vote: number | undefined; extension: number | undefined };

/** What the owner chose after that shortfall; nothing where a choice is missing. */
export const chosenDays = (
  type: number,
  history: RoadmapSettingHistory | null | undefined,
  most: number,
): Chosen => {
  if (type !== 1) return { vote: history?.secondFailVoteDays || undefined, extension: undefined };
  const extension = history?.firstFailFundDays || undefined;
  return {
    vote: history?.firstFailVoteDays || undefined,
    extension: extension && Math.min(extension, most),
  };
};

/** Whether the history tells of exactly this choice. */
export const isSaved = (choice: OwnerChoice, history: RoadmapSettingHistory | null | undefined) => {
  const { vote, extension } = chosenDays(choice.type, history, Infinity);
  return vote === choice.voteDaysCount && extension === choice.foundDaysCount;
};
