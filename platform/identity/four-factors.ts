import type { Account } from '../accounts/accounts';
import type { World } from '../base/world';
import type { Call } from '../http/call';
import { refuse, type RefusalRow } from '../http/refusal';
import { isCardNumber } from './person';

export const REFUSED_CHECKS_A_DAY = 5;

const MISMATCH: RefusalRow = [
  5181,
  '姓名、证件号、银行卡与手机号不一致',
  'Name, document, bank card and phone number do not match',
];
const TAKEN: RefusalRow = [
  5182,
  '该证件已被其他账号使用',
  'This document belongs to another account',
];
const LIMIT: RefusalRow = [5183, '今日校验次数已用完', 'No more checks today'];

/** Counts failed identity checks by account and day. */
export class RefusedChecks {
  private readonly counts = new Map<string, number>();

  constructor(private readonly today: () => string) {}

  private key({ id }: Account) {
    return `${id} ${this.today()}`;
  }

  left(account: Account) {
    return Math.max(0, REFUSED_CHECKS_A_DAY - (this.counts.get(this.key(account)) ?? 0));
  }

  add(account: Account, times = 1) {
    const key = this.key(account);
    this.counts.set(key, (this.counts.get(key) ?? 0) + times);
  }
}

const isTaken = ({ accounts }: World, { id }: Account, number: string) =>
  accounts.all.some(
    other => other.id !== id && !other.isDeleted && other.certificate?.idCardNumber === number,
  );

const problemOf = (call: Call) => {
  const number = call.text('idCardNumber');
  if (isTaken(call.world, call.account, number)) return TAKEN;
  const isComplete = [call.text('name'), number, call.text('phone')].every(text => text.trim());
  return isComplete && isCardNumber(call.text('bankAccountNumber')) ? undefined : MISMATCH;
};

/**
 * Simulates the check that name, document, bank card and phone belong to one person. It accepts any
 * data whose card number has a valid check digit, as photographed cards do.
 */
export const checkFourFactors = (call: Call) => {
  const { refusedChecks } = call.world;
  if (!refusedChecks.left(call.account)) refuse(LIMIT);
  const problem = problemOf(call);
  if (!problem) return;
  refusedChecks.add(call.account);
  refuse(problem);
};
