/*
 * Fills the ledger with a history that is dated back from the clock's current time. All accounts
 * get opening balances in both libraries, then the first account gets its rows of QEL entries and
 * its earnings in project products. The accounts must exist beforehand, as they are looked up by
 * their position in the list. Posting goes source by source, not by date, which works because the
 * ledger sorts an account's entries by their explicit times.
 */
import { DAY_MS } from '../base/durations';
import type { World } from '../base/world';
import { amount } from './amounts';
import type { BusinessType } from './business-types';
import { QEL, type Library } from './ledger';

/** Age of the opening balances, which come before all other entries. */
const OPENING_AGE_DAYS = 240;

/**
 * The change is seen from the first account, so negative values are its expenses. A fee takes
 * effect just in rows without another account, since the transfer branch does not pass it on.
 */
type Row = readonly [
  daysAgo: number,
  type: BusinessType,
  change: number,
  /** Index of the other account. */
  person?: number,
  fee?: number,
];

/** QEL entries of the first account besides its orders, oldest first. */
const ROWS: readonly Row[] = [
  [96, 'purchase', 2_000, undefined, 0],
  [94.6, 'transfer', -320, 1],
  [92, 'projectEarnings', 86.4],
  [90.2, 'gameConsumption', -45],
  [88, 'gameCashback', 12.5],
  [85.3, 'transfer', 150, 2],
  [83, 'wholesalerPurchase', 5_000],
  [80.1, 'projectEarnings', 91.15],
  [78.4, 'redemption', -1_200, undefined, 24],
  [75, 'transfer', -75.5, 3],
  [73.2, 'purchase', 800, undefined, 0],
  [70, 'projectTransfer', -1_500],
  [68.5, 'projectEarnings', 88.02],
  [66, 'transfer', 420, 1],
  [63.7, 'gameConsumption', -60],
  [61, 'gameCashback', 18],
  [58.2, 'exchange', 100],
  [56, 'projectEarnings', 96.77],
  [53.4, 'transfer', -260, 5],
  [50, 'purchase', 1_500, undefined, 0],
  [48.3, 'redemption', -900, undefined, 18],
  [45, 'transfer', 88.88, 3],
  [44.1, 'projectEarnings', 102.3],
  [41, 'gameConsumption', -30],
  [39.6, 'projectTransfer', -2_000],
  [36, 'transfer', -500, 1],
  [34.2, 'gameCashback', 22.75],
  [32, 'projectEarnings', 97.64],
  [29.5, 'purchase', 3_000, undefined, 0],
  [27, 'transfer', 64, 2],
  [24.8, 'redemption', -1_500, undefined, 30],
  [22, 'gameConsumption', -80],
  [20.3, 'projectEarnings', 110.08],
  [18, 'transfer', -120, 3],
  [15.6, 'wholesalerPurchase', 2_500],
  [13, 'transfer', 300, 1],
  [11.2, 'gameCashback', 35.2],
  [9, 'projectEarnings', 108.9],
  [7.4, 'transfer', -210.5, 5],
  [5, 'purchase', 500, undefined, 0],
  [3.3, 'gameConsumption', -25],
  [1.2, 'transfer', 66.6, 1],
  [0.3, 'projectEarnings', 36.18],
];

/**
 * First payment of each project that pays its earnings in its own product. Later payments increase.
 */
const EARNINGS: readonly (readonly [asset: string, firstAmount: number])[] = [
  ['ZHIX', 3.2],
  ['LUMA', 14],
  ['HAIY', 21.5],
  ['FENG', 0.6],
];
/**
 * Must stay oldest first, because the position in this list also decides how far a payment has
 * grown.
 */
const EARNING_AGE_DAYS = [88, 80, 72, 64, 56, 48, 40, 32, 24, 16, 8, 0.4];

export const seedLedger = ({ accounts, clock, ledger }: World) => {
  const now = clock.now();
  const [first] = accounts.all;

  const open = (accountId: string, asset: string, change: number, library: Library) =>
    ledger.post({
      accountId,
      asset,
      library,
      change: amount(change),
      type: 'wholesalerPurchase',
      businessId: '',
      time: now - OPENING_AGE_DAYS * DAY_MS,
    });
  // The first account gets larger QEL balances than the others, and the first two also own ZHIX.
  // Each library needs its own entry, since balances are summed per library.
  accounts.all.forEach(({ id }, index) => {
    open(id, QEL, index === 0 ? 36_000 : 5_000, 'fixed');
    open(id, QEL, index === 0 ? 128_450.75 : 5_000, 'circulation');
    if (index < 2) {
      open(id, 'ZHIX', 860, 'circulation');
      open(id, 'ZHIX', 240, 'fixed');
    }
  });
  // Everything below belongs to the first account, so there is nothing more to post without one.
  if (!first) return;

  ROWS.forEach(([daysAgo, type, change, person, fee], index) => {
    // An index beyond the end of the list gives undefined as well, and the row is then posted to
    // the first account alone.
    const other = person === undefined ? undefined : accounts.all[person];
    const entry = {
      asset: QEL,
      type,
      businessId: `B${String(20_260_400 + index)}`,
      time: now - daysAgo * DAY_MS,
    };
    if (!other) {
      ledger.post({ ...entry, accountId: first.id, change: amount(change), fee });
      return;
    }
    // The ledger's move expects a positive amount, so the sign decides who sends. A change of -320
    // with person 1 moves 320 from the first account to that person, and 150 with person 2 moves
    // 150 to the first account. Each side's entry is described with the nickname of the other.
    const [from, to] = change < 0 ? [first, other] : [other, first];
    ledger.move(
      from.id,
      to.id,
      { ...entry, change: amount(Math.abs(change)) },
      { from: to.nickname, to: from.nickname },
    );
  });
  // Each payment exceeds the one before by 5% of the first amount, rounded to two decimals: 3.2
  // becomes 3.36 at index 1 and 4.96 at index 11. No library is given, so the earnings land in the
  // fixed one.
  for (const [asset, firstAmount] of EARNINGS) {
    EARNING_AGE_DAYS.forEach((daysAgo, index) =>
      ledger.post({
        accountId: first.id,
        asset,
        change: amount((firstAmount * (1 + index / 20)).toFixed(2)),
        type: 'projectEarnings',
        businessId: '',
        time: now - daysAgo * DAY_MS,
      }),
    );
  }
};
