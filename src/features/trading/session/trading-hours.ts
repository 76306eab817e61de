import type { OrderLimitConfig } from '../api';

const MINUTE_MS = 60_000;
const HOUR_MS = 60 * MINUTE_MS;
const DAY_MS = 24 * HOUR_MS;

/** No place on earth is further from UTC, in minutes. */
const MAX_OFFSET_MINUTES = 840;

/** Seconds at which dates end. */
const END_OF_TIME = 8_640_000_000_000;

export type TradingWindow = {
  openHour: number;
  closeHour: number;
  /** From the opening up to, but not including, the closing. */
  isOpen: boolean;
  /** When the window that opened last ends or ended. */
  closingTime: number;
  nextOpeningTime: number;
  /** Only within the last hour before the next opening or closing. */
  countdown: { type: 'opening' | 'closing'; seconds: number } | null;
};

/** Milliseconds, from the whole seconds that the server sends as a number or as digits. */
export const parseServerTime = (value: unknown) => {
  const isDigits = typeof value === 'string' && /^[0-9]+$/.test(value);
  if (typeof value !== 'number' && !isDigits) return null;
  const seconds = Number(value);
  const isTime = Number.isSafeInteger(seconds) && seconds > 0 && seconds < END_OF_TIME;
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

/** The window around an instant; the hours are those of a zone so many minutes east of UTC. */
export const getTradingWindow = (
  now: number,
  offsetMinutes: number,
  openHour: number,
  closeHour: number,
): TradingWindow | null => {
  const isPlace = Number.isFinite(offsetMinutes) && Math.abs(offsetMinutes) <= MAX_OFFSET_MINUTES;
  if (!isValidTradingHours(openHour, closeHour) || !Number.isFinite(now) || !isPlace) return null;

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

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** 9 as "09:00". */
export const formatTradingHour = (hour: number) => `${twoDigits(hour)}:00`;

/** 61 seconds as "01:01". */
export const formatTradingCountdown = (seconds: number) => {
  const left = Math.max(0, Math.ceil(seconds));
  return `${twoDigits(Math.floor(left / 60))}:${twoDigits(left % 60)}`;
};

type PriceError = 'invalidPrice' | 'invalidLimits' | 'belowLimit' | 'aboveLimit';

/** What is wrong with the price of a limit order; both ends of the band are allowed. */
export const getOrderPriceError = (price: number, limits: unknown): PriceError | null => {
  if (!Number.isFinite(price) || price <= 0) return 'invalidPrice';
  if (!isValidOrderLimitConfig(limits)) return 'invalidLimits';
  if (price < limits.limitDown) return 'belowLimit';
  return price > limits.limitUp ? 'aboveLimit' : null;
};
