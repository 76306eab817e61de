import type { Amount } from './amounts';
import type { BusinessType } from './business-types';
import type { Clock } from '../base/clock';
import type { Ids } from '../base/ids';

/** The platform token. Every other asset is the product of a project. */
export const QEL = 'QEL';

/** What people hold stands in two libraries: trading takes from circulation, everything else from the fixed one. */
export type Library = 'fixed' | 'circulation';

export type Entry = {
  id: string;
  time: number;
  accountId: string;
  asset: string;
  library: Library;
  /** Negative for what was paid. */
  change: Amount;
  type: BusinessType;
  /** The order, transfer or purchase behind it. */
  businessId: string;
  /** In yuan. */
  fee?: number;
  /** What the entry says beside its type, such as who the other person was. */
  description?: string;
};

type NewEntry = Omit<Entry, 'id' | 'time' | 'library'> & Partial<Pick<Entry, 'time' | 'library'>>;

type Hold = Pick<Entry, 'accountId' | 'asset'> & { amount: Amount; library?: Library };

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

  /** Oldest first. */
  of(accountId: string) {
    return this.entries
      .filter(entry => entry.accountId === accountId)
      .sort((one, other) => one.time - other.time);
  }

  balance(accountId: string, asset: string, library: Library = 'fixed') {
    const own = this.entries.filter(
      entry => entry.accountId === accountId && entry.asset === asset && entry.library === library,
    );
    return sum(own.map(({ change }) => change));
  }

  /** Both libraries together. */
  total(accountId: string, asset: string) {
    return this.balance(accountId, asset, 'fixed') + this.balance(accountId, asset, 'circulation');
  }

  /** What can be spent. */
  available(accountId: string, asset: string, library: Library = 'fixed') {
    const held = [...this.holds.values()].filter(
      hold =>
        hold.accountId === accountId &&
        hold.asset === asset &&
        (hold.library ?? 'fixed') === library,
    );
    return this.balance(accountId, asset, library) - sum(held.map(({ amount }) => amount));
  }

  assets(accountId: string) {
    const own = this.entries.filter(entry => entry.accountId === accountId);
    return [...new Set(own.map(({ asset }) => asset))];
  }

  /** Happens now and in the fixed library, unless it says otherwise. */
  post(entry: NewEntry) {
    const posted: Entry = {
      ...entry,
      time: entry.time ?? this.clock.now(),
      library: entry.library ?? 'fixed',
      id: this.ids.next(),
    };
    this.entries.push(posted);
    return posted;
  }

  /** Takes an amount from one account to another, as both of them see it. */
  move(
    from: string,
    to: string,
    { change, ...entry }: Omit<NewEntry, 'accountId'>,
    descriptions: { from?: string; to?: string } = {},
  ) {
    this.post({ ...entry, accountId: from, change: -change, description: descriptions.from });
    this.post({ ...entry, accountId: to, change, description: descriptions.to });
  }

  /** Sets an amount aside, in place of what that business held before; 0 lets it go. */
  hold(businessId: string, hold: Hold) {
    if (hold.amount > 0n) this.holds.set(businessId, hold);
    else this.holds.delete(businessId);
  }
}
