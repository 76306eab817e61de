import { randomInt } from 'node:crypto';

export type SentCode = { time: string; to: string; code: string; used: boolean };

/** The messages that the platform would send. A code counts once, and only for its phone or e-mail. */
export class SentCodes {
  readonly all: SentCode[] = [];

  constructor(private readonly writeTime: () => string) {}

  send(to: string) {
    const code = String(randomInt(1_000_000)).padStart(6, '0');
    this.all.push({ time: this.writeTime(), to, code, used: false });
  }

  newest(to: string) {
    return this.all.findLast(sent => sent.to === to);
  }

  fits(to: string, code: string) {
    const sent = this.newest(to);
    return sent !== undefined && !sent.used && sent.code === code.trim();
  }

  spend(to: string) {
    const sent = this.newest(to);
    if (sent) sent.used = true;
  }
}
