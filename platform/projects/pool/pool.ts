import type { Account } from '../../accounts/accounts';
import type { World } from '../../base/world';
import { refuse } from '../../http/refusal';
import type { Amount } from '../../ledger/amounts';
import { QEL } from '../../ledger/ledger';

/** Account, or a person without an account on this platform. */
export type Person = Pick<Account, 'id' | 'nickname'>;

export const RECHARGE = { pending: 0, done: 1, failed: 2 } as const;

export type Recharge = {
  id: string;
  by: Person;
  amount: Amount;
  /** 1 recharge, 2 investment in a roadmap. */
  kind: 1 | 2;
  status: 0 | 1 | 2;
  time: number;
};

export const TASK = { withholding: 1, withheld: 2, verifying: 3, done: 4 } as const;

/** Task paid by the pool: its amount is first reserved, then written off. */
export type Task = {
  id: string;
  by: Person;
  amount: Amount;
  status: 1 | 2 | 3 | 4;
  lock: { id: string; time: number };
  writeOff: { id: string; time: number };
};

type Flow = { id: string; by: Person; kind: 1 | 2; change: Amount; time: number };

const sum = (items: readonly { amount: Amount }[]) =>
  items.reduce((total, { amount }) => total + amount, 0n);

const byTime = (one: { time: number }, other: { time: number }) => one.time - other.time;

/** QEL pool of a project. All totals, queues and records derive from its recharges and tasks. */
export class Pool {
  readonly recharges: Recharge[] = [];
  readonly tasks: Task[] = [];

  constructor(readonly threshold: Amount) {}

  /** Completed recharges, oldest first. */
  get received() {
    return this.recharges.filter(({ status }) => status === RECHARGE.done).sort(byTime);
  }

  get done() {
    return this.tasks.filter(({ status }) => status === TASK.done);
  }

  get totals() {
    const recharged = sum(this.received);
    const writtenOff = sum(this.done);
    const held = this.tasks.filter(({ status }) => status <= TASK.withheld);
    return { recharged, writtenOff, available: recharged - writtenOff, held: sum(held) };
  }

  /** Recharges with a remaining amount. Write-offs use the oldest recharge first. */
  get queue() {
    let spent = this.totals.writtenOff;
    return this.received.flatMap(recharge => {
      const used = spent < recharge.amount ? spent : recharge.amount;
      spent -= used;
      const remaining = recharge.amount - used;
      return remaining > 0n ? [{ ...recharge, remaining }] : [];
    });
  }

  /** Recharges and write-offs with the balance after each, newest first. */
  get flows() {
    const flows: Flow[] = [
      ...this.received.map(({ amount, ...recharge }) => ({ ...recharge, change: amount })),
      ...this.done.map(({ by, amount, writeOff }) => ({
        ...writeOff,
        by,
        kind: 2 as const,
        change: -amount,
      })),
    ];
    let balance = 0n;
    return flows
      .sort(byTime)
      .map(flow => ({ ...flow, balance: (balance += flow.change) }))
      .reverse();
  }
}

export const poolOf = ({ pools }: World, projectId: string): Pool =>
  pools.get(projectId) ?? refuse('notFound');

/** Moves QEL from an account into a pool. Callers check the transfer password first. */
export const payIn = (
  world: World,
  account: Account,
  projectId: string,
  { amount, kind, description }: Pick<Recharge, 'amount' | 'kind'> & { description?: string },
) => {
  const pool = poolOf(world, projectId);
  if (amount > world.ledger.available(account.id, QEL)) refuse('tooLittle');
  const id = world.ids.next();
  const time = world.clock.now();
  world.ledger.post({
    accountId: account.id,
    asset: QEL,
    change: -amount,
    type: 'projectTransfer',
    businessId: id,
    description,
  });
  pool.recharges.push({ id, by: account, amount, kind, status: RECHARGE.done, time });
};
