import { randomInt } from 'node:crypto';
import type { Clock } from '../base/clock';

/** How long a code counts. */
const VALID_MS = 5 * 60_000;

export type SentCode = { time: string; to: string; code: string; used: boolean; ends: number };

/** The messages that the platform would send. A code counts once, for minutes, and only for its phone or e-mail. */
export class SentCodes {
  readonly all: SentCode[] = [];

  constructor(private readonly clock: Clock) {}

  send(to: string) {
    const code = String(randomInt(1_000_000)).padStart(6, '0');
    const ends = this.clock.now() + VALID_MS;
    this.all.push({ time: this.clock.write(), to, code, used: false, ends });
  }

  newest(to: string) {
    return this.all.findLast(sent => sent.to === to);
  }

  fits(to: string, code: string) {
    const sent = this.newest(to);
    if (!sent || sent.used || this.clock.now() > sent.ends) return false;
    return sent.code === code.trim();
  }

  spend(to: string) {
    const sent = this.newest(to);
    if (sent) sent.used = true;
  }
}
