/*
 * Builds the order history of the first account from its ledger and adds a few orders that were
 * not paid. The ledger must hold its purchases by then, or just the unpaid orders appear.
 */
import { DAY_MS } from '../base/durations';
import type { World } from '../base/world';
import { toNumber } from '../ledger/amounts';

/** Unpaid orders: age in days, quantity and status. */
const UNPAID = [
  [71, 600, 9],
  [33, 2_400, 10],
  [12, 150, 9],
] as const;

/** Orders for the purchases in the first account's ledger, and some unpaid ones. */
export const seedPurchases = ({
  accounts,
  clock,
  ids,
  ledger,
  rechargeOrders,
  qelPrice,
}: World) => {
  const [first] = accounts.all;
  if (!first) return;
  // Each order is priced at the current price of QEL, and its last update is 90 seconds after its
  // creation.
  const orderOf = (id: string, quantity: number, time: number, status: number) => ({
    id,
    userId: first.id,
    username: first.phone,
    amount: quantity,
    currency: 'CNY',
    moneyAmount: Number((quantity * qelPrice).toFixed(2)),
    computingPowerPrice: qelPrice,
    rechargeType: 1,
    status,
    createTime: clock.write(time),
    updateTime: clock.write(time + 90_000),
  });
  // The order takes over the business id of the ledger entry, so both can be matched. Status 5
  // means done.
  const paid = ledger
    .of(first.id)
    .filter(({ type }) => type === 'purchase')
    .map(entry => orderOf(entry.businessId, toNumber(entry.change), entry.time, 5));
  const unpaid = UNPAID.map(([daysAgo, quantity, status]) =>
    orderOf(ids.next(), quantity, clock.now() - daysAgo * DAY_MS, status),
  );
  // Newest first, as new orders are later put at the front.
  rechargeOrders.push(
    ...[...paid, ...unpaid].sort((one, other) => other.createTime.localeCompare(one.createTime)),
  );
};
