import { DAY_MS, HOUR_MS, MINUTE_MS, twoDigits } from '@/core/formats/times';
import type { OrderLimitConfig } from '../api';

/** Largest UTC offset of any time zone. */
const MAX_OFFSET_MINUTES = 840;

/** Latest time that a `Date` can represent. */
const MAX_DATE_SECONDS = 8_640_000_000_000;

export type TradingWindow = {
  openHour: number;
  closeHour: number;
  /** True from the opening time until just before the closing time. */
  isOpen: boolean;
  /** End of the current window, or of the previous one while the market is closed. */
  closingTime: number;
  nextOpeningTime: number;
  /** Set only within the last hour before the next opening or closing. */
  countdown: { type: 'opening' | 'closing'; seconds: number } | null;
};

/** Converts the server time, whole seconds as a number or text, to milliseconds. Null if it is invalid. */
export const parseServerTime = (value: unknown) => {
  const isDigits = typeof value === 'string' && /^[0-9]+$/.test(value);
  if (typeof value !== 'number' && !isDigits) return null;
  const seconds = Number(value);
  const isTime = Number.isSafeInteger(seconds) && seconds > 0 && seconds < MAX_DATE_SECONDS;
  return isTime ? seconds * 1000 : null;
};

export const isValidOrderLimitConfig = (value: unknown): value is OrderLimitConfig => {
  if (value === null || typeof value !== 'object') return false;
  const { limitDown, limitUp } = value as Record<string, unknown>;
  return (
    typeof limitDown === 'number' &&
    typeof limitUp === 'number' &&
    Number.isFinite(limitDown) &&
    Number.isFinite(limitUp) &&
    limitDown >= 0 &&
    limitUp > 0 &&
    limitDown <= limitUp
  );
};

export const isValidTradingHours = (openHour: unknown, closeHour: unknown) =>
  Number.isInteger(openHour) &&
  Number.isInteger(closeHour) &&
  Number(openHour) >= 0 &&
  Number(openHour) < 24 &&
  Number(closeHour) >= 0 &&
  Number(closeHour) <= 24 &&
  openHour !== closeHour;

/** Trading window at `now`. The hours are local time, `offsetMinutes` ahead of UTC. */
export const getTradingWindow = (
  now: number,
  offsetMinutes: number,
  openHour: number,
  closeHour: number,
): TradingWindow | null => {
  const isOffset = Number.isFinite(offsetMinutes) && Math.abs(offsetMinutes) <= MAX_OFFSET_MINUTES;
  if (!isValidTradingHours(openHour, closeHour) || !Number.isFinite(now) || !isOffset) return null;

  const shift = offsetMinutes * MINUTE_MS;
  const dayStart = Math.floor((now + shift) / DAY_MS) * DAY_MS - shift;
  const todaysOpening = dayStart + openHour * HOUR_MS;
  const opening = now < todaysOpening ? todaysOpening - DAY_MS : todaysOpening;
  // a window that closes at an earlier hour runs past midnight
  const hours = closeHour > openHour ? closeHour - openHour : closeHour + 24 - openHour;
  const closingTime = opening + hours * HOUR_MS;
  const nextOpeningTime = opening + DAY_MS;

  const isOpen = now < closingTime;
  const left = (isOpen ? closingTime : nextOpeningTime) - now;
  const type = isOpen ? 'closing' : 'opening';
  const countdown = left < HOUR_MS ? ({ type, seconds: Math.ceil(left / 1000) } as const) : null;
  return { openHour, closeHour, isOpen, closingTime, nextOpeningTime, countdown };
};

/** 9 as "09:00". */
export const formatTradingHour = (hour: number) => `${twoDigits(hour)}:00`;

/** 61 seconds as "01:01". */
export const formatTradingCountdown = (seconds: number) => {
  const left = Math.max(0, Math.ceil(seconds));
  return `${twoDigits(Math.floor(left / 60))}:${twoDigits(left % 60)}`;
};

type PriceError = 'invalidPrice' | 'invalidLimits' | 'belowLimit' | 'aboveLimit';

/** Validates the price of a limit order. Both limits are allowed prices. */
export const getOrderPriceError = (price: number, limits: unknown): PriceError | null => {
  if (!Number.isFinite(price) || price <= 0) return 'invalidPrice';
  if (!isValidOrderLimitConfig(limits)) return 'invalidLimits';
  if (price < limits.limitDown) return 'belowLimit';
  return price > limits.limitUp ? 'aboveLimit' : null;
};
