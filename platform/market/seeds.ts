import type { OrderDirection, OrderType } from '@/features/trading/api';
import { HOUR_MS } from '../base/durations';
import type { World } from '../base/world';
import { amount, type Amount } from '../ledger/amounts';
import { closeOrder, matchOrder, fillOrder, openOrder, type Order } from './orders';
import { priceAt } from './pairs';

type Outcome =
  'filled' | 'open' | 'pending' | 'awaiting' | 'part' | 'cancelled' | 'expired' | 'closed';

type Row = readonly [
  hoursAgo: number,
  code: string,
  direction: OrderDirection,
  type: OrderType,
  quantity: number,
  outcome: Outcome,
];

/** Orders of the first account over several months, oldest first. */
const ROWS: readonly Row[] = [
  [4970, 'ZHIX', 0, 2, 120, 'filled'],
  [4610, 'LUMA', 0, 1, 800, 'filled'],
  [4130, 'LUMA', 0, 1, 1200, 'expired'],
  [3760, 'HAIY', 0, 2, 6400, 'filled'],
  [3320, 'FENG', 0, 1, 40, 'filled'],
  [2990, 'ZHIX', 1, 1, 60, 'cancelled'],
  [2710, 'ZHIX', 1, 2, 45.5, 'filled'],
  [2480, 'YUNS', 0, 1, 500, 'closed'],
  [2150, 'LUMA', 1, 1, 260, 'filled'],
  [1930, 'HAIY', 0, 1, 3000, 'cancelled'],
  [1710, 'FENG', 0, 2, 12.25, 'filled'],
  [1440, 'ZHIX', 0, 1, 88, 'filled'],
  [1215, 'LUMA', 0, 2, 640, 'filled'],
  [980, 'HAIY', 1, 1, 2000, 'expired'],
  [815, 'HAIY', 1, 2, 1500, 'filled'],
  [640, 'ZHIX', 0, 1, 150, 'filled'],
  [505, 'FENG', 1, 1, 8, 'filled'],
  [388, 'ZHIX', 0, 1, 30, 'cancelled'],
  [262, 'LUMA', 0, 1, 900, 'filled'],
  [171, 'ZHIX', 1, 2, 25, 'filled'],
  [98, 'HAIY', 0, 1, 5000, 'expired'],
  [52, 'LUMA', 0, 2, 310.75, 'filled'],
  [9, 'ZHIX', 0, 1, 240, 'part'],
  [6, 'HAIY', 0, 1, 4200, 'open'],
  [3, 'LUMA', 1, 1, 350, 'open'],
  [0.4, 'ZHIX', 1, 1, 18, 'awaiting'],
  [0.02, 'FENG', 0, 1, 6, 'pending'],
];

/** Limit price of a seeded order. Unfilled orders had a better price than the market's. */
const limitOf = (price: Amount, direction: OrderDirection, outcome: Outcome) => {
  if (outcome === 'filled') return price;
  const step = (price * 9n) / 100n;
  const better = direction === 0 ? price - step : price + step;
  return better - (better % amount(0.001));
};

const OUTCOMES: Readonly<Record<Outcome, (world: World, order: Order) => void>> = {
  filled: (world, order) => fillOrder(world, order, { time: order.time }),
  part: (world, order) =>
    fillOrder(world, order, { time: order.time + HOUR_MS, quantity: (order.quantity * 3n) / 8n }),
  open: () => {},
  pending: (_, order) => (order.status = 1),
  awaiting: (_, order) => (order.status = 2),
  cancelled: (world, order) => closeOrder(world, order, 6),
  expired: (world, order) => closeOrder(world, order, 7),
  closed: (world, order) => closeOrder(world, order, 8),
};

export const seedOrders = (world: World) => {
  const [account] = world.accounts.all;
  if (!account) return;
  const now = world.clock.now();
  for (const [hoursAgo, code, direction, type, quantity, outcome] of ROWS) {
    const pair = world.pairs.find(({ name }) => name === `${code}/QEL`);
    if (!pair) continue;
    const time = now - hoursAgo * HOUR_MS;
    const id = world.ids.next();
    const order = openOrder(world, {
      id,
      requestId: id,
      accountId: account.id,
      pair: pair.name,
      direction,
      type,
      time,
      expires: time + account.preferences.orderTimeout * HOUR_MS,
      price: limitOf(priceAt(pair, time), direction, outcome),
      quantity: amount(quantity),
    });
    OUTCOMES[outcome](world, order);
    world.due.at(now, at => matchOrder(world, order, at));
  }
};
