import type { Account } from '../accounts/accounts';
import type { Clock } from '../base/clock';
import { spendTotpCode } from './totp';

/** Requests that were refused until they are repeated with a TOTP code, by account and batch. */
export class StepUps {
  private readonly pending = new Set<string>();

  constructor(private readonly clock: Clock) {}

  start({ id }: Account, batch: unknown) {
    this.pending.add(`${id} ${String(batch)}`);
  }

  /** Checks the code for a batch, which can succeed only once. */
  finish(account: Account, batch: unknown, code: unknown) {
    const attempt = `${account.id} ${String(batch)}`;
    const isRight =
      account.authenticator.on &&
      this.pending.has(attempt) &&
      spendTotpCode(account, this.clock.now(), String(code));
    if (isRight) this.pending.delete(attempt);
    return isRight;
  }
}
