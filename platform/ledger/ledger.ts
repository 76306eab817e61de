import type { Amount } from './amounts';
import type { Clock } from '../base/clock';
import type { Ids } from '../base/ids';

/** The platform token. Every other asset is the product of a project. */
export const QEL = 'QEL';

/** What entries stand for: the value in records, and the names in the dictionary BUSINESS_TYPE. */
export const BUSINESS_TYPES = {
  transferIn: [1, '流通转入', 'Circulation transfer in'],
  transferOut: [2, '流通转出', 'Circulation transfer out'],
  gameConsumption: [3, '游戏消耗', 'Game consumption'],
  gameCashback: [4, '游戏返现', 'Game cashback'],
  projectEarnings: [5, '项目收益', 'Project earnings'],
  transfer: [6, '流转', 'Transfer'],
  swap: [7, '闪兑', 'Quick swap'],
  wholesalerTransfer: [8, '批发商流转', 'Wholesaler transfer'],
  wholesalerCrossChain: [9, '批发商跨链', 'Wholesaler cross-chain'],
  wholesalerPurchase: [10, '批发商买入', 'Wholesaler purchase'],
} as const;

export type Entry = {
  id: string;
  time: number;
  accountId: string;
  asset: string;
  /** Negative for what was paid. */
  change: Amount;
  type: keyof typeof BUSINESS_TYPES;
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

  /** Happens now, unless it has a time of its own. */
  post(entry: Omit<Entry, 'id' | 'time'> & { time?: number }) {
    this.entries.push({ time: this.clock.now(), ...entry, id: this.ids.next() });
  }

  /** Sets an amount aside, in place of what that business held before; 0 lets it go. */
  hold(businessId: string, hold: Hold) {
    if (hold.amount > 0n) this.holds.set(businessId, hold);
    else this.holds.delete(businessId);
  }
}
