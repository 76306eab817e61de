import type { Clock } from './clock';

type Due = { time: number; run: (time: number) => void };

/** Events scheduled by the platform's clock, such as timeouts, reviews and unlocks. */
export class DueList {
  private entries: Due[] = [];

  constructor(private readonly clock: Clock) {}

  /** `run` receives the scheduled time, as the clock may have skipped past it. */
  at(time: number, run: (time: number) => void) {
    this.entries.push({ time, run });
  }

  after(milliseconds: number, run: (time: number) => void) {
    this.at(this.clock.now() + milliseconds, run);
  }

  /** Runs all due events in chronological order, including those added in the meantime. */
  run() {
    for (;;) {
      const now = this.clock.now();
      const [next] = this.entries
        .filter(({ time }) => time <= now)
        .sort((one, other) => one.time - other.time);
      if (!next) return;
      this.entries = this.entries.filter(entry => entry !== next);
      next.run(next.time);
    }
  }
}
