import { randomInt } from 'node:crypto';
import type { Clock } from '../base/clock';

const CODE_VALIDITY_MS = 5 * 60_000;

export type SentCode = { time: string; to: string; code: string; used: boolean; ends: number };

/**
 * Codes "sent" by text message or e-mail. A code is valid once, for a limited time and only for its
 * recipient.
 */
export class SentCodes {
  readonly all: SentCode[] = [];

  constructor(private readonly clock: Clock) {}

  send(to: string) {
    const code = String(randomInt(1_000_000)).padStart(6, '0');
    const ends = this.clock.now() + CODE_VALIDITY_MS;
    this.all.push({ time: this.clock.write(), to, code, used: false, ends });
  }

  newest(to: string) {
    return this.all.findLast(sent => sent.to === to);
  }

  isValid(to: string, code: string) {
    const sent = this.newest(to);
    if (!sent || sent.used || this.clock.now() > sent.ends) return false;
    return sent.code === code.trim();
  }

  spend(to: string) {
    const sent = this.newest(to);
    if (sent) sent.used = true;
  }
}
