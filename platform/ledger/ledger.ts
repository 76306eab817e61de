import type { Amount } from './amounts';
import type { BusinessType } from './business-types';
import type { Clock } from '../base/clock';
import type { Ids } from '../base/ids';

/** The platform token. All other assets are products of projects. */
export const QEL = 'QEL';

/**
 * Every balance has two libraries: orders use the circulation library, everything else the fixed
 * one.
 */
export type Library = 'fixed' | 'circulation';

export type Entry = {
  id: string;
  time: number;
  accountId: string;
  asset: string;
  library: Library;
  /** Negative for expenses. */
  change: Amount;
  type: BusinessType;
  /** Id of the related order, transfer or purchase. */
  businessId: string;
  /** In yuan. */
  fee?: number;
  /** Replaces the type's name, for example with the name of the other user. */
  description?: string;
};

type NewEntry = Omit<Entry, 'id' | 'time' | 'library'> & Partial<Pick<Entry, 'time' | 'library'>>;

type Hold = Pick<Entry, 'accountId' | 'asset'> & { amount: Amount; library?: Library };

const sum = (amounts: Amount[]) => amounts.reduce((total, amount) => total + amount, 0n);

/** Source of all balances: every balance is the sum of its entries. */
export class Ledger {
  readonly entries: Entry[] = [];
  /** Reserved amounts of open orders and transfers, by their ids. */
  private readonly holds = new Map<string, Hold>();

  constructor(
    private readonly clock: Clock,
    private readonly ids: Ids,
  ) {}

  /** Entries of an account, oldest first. */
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

  /** Sum of both libraries. */
  total(accountId: string, asset: string) {
    return this.balance(accountId, asset, 'fixed') + this.balance(accountId, asset, 'circulation');
  }

  /** Balance without reserved amounts. */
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

  /** Adds an entry; by default with the current time and in the fixed library. */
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

  /** Moves an amount from one account to another, with an entry for each. */
  move(
    from: string,
    to: string,
    { change, ...entry }: Omit<NewEntry, 'accountId'>,
    descriptions: { from?: string; to?: string } = {},
  ) {
    this.post({ ...entry, accountId: from, change: -change, description: descriptions.from });
    this.post({ ...entry, accountId: to, change, description: descriptions.to });
  }

  /**
   * Reserves an amount for an order or transfer, replacing its previous reservation; 0 releases it.
   */
  hold(businessId: string, hold: Hold) {
    if (hold.amount > 0n) this.holds.set(businessId, hold);
    else this.holds.delete(businessId);
  }
}
