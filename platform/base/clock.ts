const BEIJING = 8 * 3_600_000;

/** The platform's clock. It runs on from whatever time it is set to. */
export class Clock {
  private ahead = 0;

  /** Milliseconds since 1970. */
  now() {
    return Date.now() + this.ahead;
  }

  set(time: number) {
    this.ahead = time - Date.now();
  }

  /** A time as the platform writes it: "2026-05-01 23:30:00", always UTC+8. */
  write(time = this.now()) {
    return new Date(time + BEIJING).toISOString().slice(0, 19).replace('T', ' ');
  }

  /** Whole hours since the midnight of UTC+8. */
  hour(time = this.now()) {
    return new Date(time + BEIJING).getUTCHours();
  }
}
