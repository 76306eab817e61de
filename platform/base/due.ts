import type { Clock } from './clock';

type Due = { time: number; run: (time: number) => void };

/** What happens by itself at a time of the platform's clock: time-outs, reviews, unlocks. */
export class DueList {
  private entries: Due[] = [];

  constructor(private readonly clock: Clock) {}

  /** `run` is told the time at which it was due: the clock may have gone past it. */
  at(time: number, run: (time: number) => void) {
    this.entries.push({ time, run });
  }

  after(milliseconds: number, run: (time: number) => void) {
    this.at(this.clock.now() + milliseconds, run);
  }

  /** Runs what is due by now, in its order, also what that adds. */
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
