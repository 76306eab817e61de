import { readServerTime } from '@/core/formats/times';

const MINUTE_MS = 60_000;
const HOUR_MS = 60 * MINUTE_MS;
const DAY_MS = 24 * HOUR_MS;

type Options = {
  /** For an end without hours: that day no longer counts. */
  useStartOfDay?: boolean;
};

/** The time left until a server's time, measured once. What draws it makes a new one each time. */
export class TimeCounter {
  private left = 0;

  constructor(
    private readonly end: string | null | undefined,
    private readonly options: Options = {},
  ) {}

  calc() {
    const lastDay = this.end?.includes(':') || this.options.useStartOfDay ? 0 : DAY_MS;
    const left = readServerTime(this.end) + lastDay - Date.now();
    this.left = left > 0 ? left : 0;
    return this;
  }

  get() {
    return {
      day: Math.floor(this.left / DAY_MS),
      hour: Math.floor((this.left % DAY_MS) / HOUR_MS),
      minute: Math.floor((this.left % HOUR_MS) / MINUTE_MS),
    };
  }

  /** The two largest units; empty once the end has passed. */
  text() {
    if (this.isExpired()) return '';
    const { day, hour, minute } = this.get();
    const units = [day && `${day}天`, hour && `${hour}小时`, minute && `${minute}分钟`];
    return (
      units
        .slice(day ? 0 : 1, day ? 2 : 3)
        .filter(Boolean)
        .join('') || '不到1分钟'
    );
  }

  isExpired() {
    return this.left === 0;
  }
}

/** Whole days before a stage from which on its button counts down. */
const SOON_DAYS = 3;

/** What a button says before its stage has begun. */
export const textBeforeOpening = (start: string | null | undefined, stage: '募集' | '投票') => {
  const counter = new TimeCounter(start, { useStartOfDay: true }).calc();
  const isSoon = !counter.isExpired() && counter.get().day <= SOON_DAYS;
  return isSoon ? `${counter.text()}后开启${stage}` : '尚未开启';
};

/** "(剩余2天5小时)"; nothing once the end has passed. */
export const textOfRest = (end: string | null | undefined) => {
  const text = new TimeCounter(end).calc().text();
  return text && `(剩余${text})`;
};
