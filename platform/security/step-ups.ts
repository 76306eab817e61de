import type { Account } from '../accounts/accounts';
import type { Clock } from '../base/clock';
import { spendTotpCode } from './totp';

/** Calls that were refused until they come with a TOTP code, by account and batch. */
export class StepUps {
  private readonly asked = new Set<string>();

  constructor(private readonly clock: Clock) {}

  ask({ id }: Account, batch: unknown) {
    this.asked.add(`${id} ${String(batch)}`);
  }

  /** Whether the code is right and was asked for with this batch, which is then over. */
  answer(account: Account, batch: unknown, code: unknown) {
    const attempt = `${account.id} ${String(batch)}`;
    const isRight =
      account.authenticator.on &&
      this.asked.has(attempt) &&
      spendTotpCode(account, this.clock.now(), String(code));
    if (isRight) this.asked.delete(attempt);
    return isRight;
  }
}
