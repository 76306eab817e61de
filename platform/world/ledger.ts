import type { Amount } from './amounts';
import type { Clock } from './clock';
import type { Ids } from './ids';

/** The platform token. Every other asset is the product of a project. */
export const QEL = 'QEL';

export type Entry = {
  id: string;
  time: number;
  accountId: string;
  asset: string;
  /** Negative for what was paid. */
  change: Amount;
  /** A value of the dictionary BUSINESS_TYPE. */
  type: number;
  /** The order, transfer or purchase behind it. */
  businessId: string;
};

type Hold = Pick<Entry, 'accountId' | 'asset'> & { amount: Amount };

const sum = (amounts: Amount[]) => amounts.reduce((total, amount) => total + amount, 0n);

/** The one source of every balance: a balance is the sum of its entries. */
export class Ledger {
  readonly entries: Entry[] = [];
  /** What open business has set aside, by its id. */
  private readonly holds = new Map<string, Hold>();

  constructor(
    private readonly clock: Clock,
    private readonly ids: Ids,
  ) {}

  balance(accountId: string, asset: string) {
    const own = this.entries.filter(
      entry => entry.accountId === accountId && entry.asset === asset,
    );
    return sum(own.map(({ change }) => change));
  }

  /** What can be spent. */
  available(accountId: string, asset: string) {
    const held = [...this.holds.values()].filter(
      hold => hold.accountId === accountId && hold.asset === asset,
    );
    return this.balance(accountId, asset) - sum(held.map(({ amount }) => amount));
  }

  assets(accountId: string) {
    const own = this.entries.filter(entry => entry.accountId === accountId);
    return [...new Set(own.map(({ asset }) => asset))];
  }

  post(entry: Omit<Entry, 'id' | 'time'>) {
    this.entries.push({ ...entry, id: this.ids.next(), time: this.clock.now() });
  }

  /** Sets an amount aside, in place of what that business held before; 0 lets it go. */
  hold(businessId: string, hold: Hold) {
    if (hold.amount > 0n) this.holds.set(businessId, hold);
    else this.holds.delete(businessId);
  }
}
