import { HOUR_MS } from './durations';

const UTC_OFFSET_MS = 8 * HOUR_MS;

/** The platform's clock. After it has been set, it continues from that time. */
export class Clock {
  private offset = 0;

  /** Unix time in milliseconds. */
  now() {
    return Date.now() + this.offset;
  }

  set(time: number) {
    this.offset = time - Date.now();
  }

  /** Formats a time as in server responses: "2026-05-01 23:30:00", always in UTC+8. */
  write(time = this.now()) {
    return new Date(time + UTC_OFFSET_MS).toISOString().slice(0, 19).replace('T', ' ');
  }

  /** Hour of the day in UTC+8. */
  hour(time = this.now()) {
    return new Date(time + UTC_OFFSET_MS).getUTCHours();
  }
}
