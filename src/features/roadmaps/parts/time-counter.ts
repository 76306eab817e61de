import { DAY_MS, HOUR_MS, MINUTE_MS, readServerTime } from '@/core/formats/times';

type Options = {
  /** An end without a time of day means the start of that day, instead of its end. */
  useStartOfDay?: boolean;
};

/** Time remaining until a server time. It is measured by `calc` and does not update by itself. */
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

/** The countdown to a stage is shown when at most this many whole days remain. */
const COUNTDOWN_DAYS = 3;

/** Label of a button whose stage has not started yet. */
export const textBeforeOpening = (start: string | null | undefined, stage: '募集' | '投票') => {
  const counter = new TimeCounter(start, { useStartOfDay: true }).calc();
  const isSoon = !counter.isExpired() && counter.get().day <= COUNTDOWN_DAYS;
  return isSoon ? `${counter.text()}后开启${stage}` : '尚未开启';
};

/** "(剩余2天5小时)"; empty once the end has passed. */
export const remainingTimeText = (end: string | null | undefined) => {
  const text = new TimeCounter(end).calc().text();
  return text && `(剩余${text})`;
};
