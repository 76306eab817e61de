export const MINUTE_MS = 60_000;
export const HOUR_MS = 60 * MINUTE_MS;
export const DAY_MS = 24 * HOUR_MS;

/** The server's times are in UTC+8, regardless of the phone's time zone. */
const PLATFORM_OFFSET_MS = 8 * HOUR_MS;

/** Some Java services write a "T" between date and time, and fractions of a second. */
const SERVER_TIME = /^(\d{4})-(\d\d?)-(\d\d?)(?:[ T](\d\d?):(\d\d)(?::(\d\d)(?:\.\d+)?)?)?$/;

/**
 * Parses a server time such as "2026-05-01 23:30:00" to milliseconds since the epoch, for calculations. For
 * display, server times are used unchanged. Invalid times give NaN.
 */
export const readServerTime = (time: string | null | undefined) => {
  const parts = SERVER_TIME.exec(time?.trim() ?? '');
  if (!parts) return NaN;
  const [year = 0, month = 0, ...rest] = parts.slice(1).map(part => Number(part ?? 0));
  return Date.UTC(year, month - 1, ...rest) - PLATFORM_OFFSET_MS;
};

/** Converts a timestamp to days since 1970-01-01 in the platform's time zone, with the time as a fraction. */
export const platformDays = (instant: number) => (instant + PLATFORM_OFFSET_MS) / DAY_MS;

/** Current time as a `Date` whose local fields, such as `getHours()`, show the platform's time zone. */
export const platformNow = () => {
  const now = new Date();
  return new Date(now.getTime() + PLATFORM_OFFSET_MS + now.getTimezoneOffset() * MINUTE_MS);
};

export const twoDigits = (value: number) => String(value).padStart(2, '0');

const FULL = 'yyyy-MM-dd HH:mm:ss';
const PATTERNS = ['yyyy', 'MM', 'dd', 'HH', 'mm', 'ss', 'yyyy-MM-dd', 'HH:mm:ss'];

/** Formats a timestamp in the phone's time zone. Unsupported patterns give the full date and time. */
export const formatTimestamp = (time: number | string | null | undefined, pattern = FULL) => {
  const at = new Date(Number(time));
  const fields: Readonly<Record<string, string>> = {
    yyyy: String(at.getFullYear()),
    MM: twoDigits(at.getMonth() + 1),
    dd: twoDigits(at.getDate()),
    HH: twoDigits(at.getHours()),
    mm: twoDigits(at.getMinutes()),
    ss: twoDigits(at.getSeconds()),
  };
  const chosen = PATTERNS.includes(pattern) ? pattern : FULL;
  return chosen.replace(/\w+/g, name => fields[name] ?? name);
};

/** Remaining time in its largest full unit, such as 3 hours. Both fields are empty for a time in the past. */
export const calculateTimeLeft = (target: number | Date) => {
  const left = Number(target) - Date.now();
  const units = [
    [DAY_MS, '天'],
    [HOUR_MS, '小时'],
    [MINUTE_MS, '分钟'],
  ] as const;
  if (!(left > 0)) return { value: '', unit: '' } as const;
  const [size, unit] = units.find(([least]) => left >= least) ?? units[2];
  return { value: Math.floor(left / size), unit };
};
