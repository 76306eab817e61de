import type { OrderDirection, OrderType } from '@/features/trading/api';
import { amount, dividedBy, times, type Amount } from '../ledger/amounts';
import { QEL } from '../ledger/ledger';
import type { World } from '../base/world';
import { priceAt, productOf } from './pairs';

/**
 * 1 pending, 2 awaiting transfer, 3 partly filled, 4 filled, 5 open, 6 cancelled, 7 expired, 8
 * closed.
 */
type OrderStatus = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8;

type Fill = { time: number; price: Amount; quantity: Amount };

export type Order = {
  id: string;
  /** Idempotency key from the app: a repeated request does not create another order. */
  requestId: string;
  accountId: string;
  pair: string;
  direction: OrderDirection;
  type: OrderType;
  status: OrderStatus;
  time: number;
  /** Time when the unfilled part is cancelled. */
  expires: number;
  price: Amount;
  quantity: Amount;
  filled: Amount;
  /** Filled value in QEL. */
  filledValue: Amount;
  fills: Fill[];
};

type NewOrder = Omit<Order, 'status' | 'filled' | 'filledValue' | 'fills'>;

const OPEN: readonly OrderStatus[] = [1, 2, 3, 5];

export const isOpen = ({ status }: Order) => OPEN.includes(status);

export const spentAsset = ({ direction, pair }: Pick<Order, 'direction' | 'pair'>) =>
  direction === 0 ? QEL : productOf(pair);

/** Reserves the maximum cost of the unfilled part. */
const reserveCost = ({ ledger }: World, order: Order) => {
  const remaining = isOpen(order) ? order.quantity - order.filled : 0n;
  const cost = order.direction === 0 ? times(remaining, order.price) : remaining;
  ledger.hold(order.id, {
    accountId: order.accountId,
    asset: spentAsset(order),
    library: 'circulation',
    amount: cost,
  });
};

export const openOrder = (world: World, newOrder: NewOrder): Order => {
  const order: Order = { ...newOrder, status: 5, filled: 0n, filledValue: 0n, fills: [] };
  world.orders.unshift(order);
  reserveCost(world, order);
  return order;
};

/** Deducts the platform's service loss of 1 %. */
const afterLoss = (value: Amount) => value - value / 100n;

/** Fills an order at a given price, completely or in part. */
export const fillOrder = (
  world: World,
  order: Order,
  { price = order.price, quantity = order.quantity - order.filled, time = world.clock.now() } = {},
) => {
  const { accountId, id: businessId, direction, pair } = order;
  const value = times(quantity, price);
  const [gained, paid] = direction === 0 ? [quantity, value] : [value, quantity];
  const post = (asset: string, change: Amount) =>
    world.ledger.post({
      accountId,
      asset,
      library: 'circulation',
      change,
      type: 'swap',
      businessId,
      time,
    });
  post(direction === 0 ? productOf(pair) : QEL, afterLoss(gained));
  post(spentAsset(order), -paid);
  order.filled += quantity;
  order.filledValue += value;
  order.fills.push({ time, price, quantity });
  order.status = order.filled >= order.quantity ? 4 : 3;
  reserveCost(world, order);
};

/** Ends an order and releases its reserve. */
export const closeOrder = (world: World, order: Order, status: 6 | 7 | 8) => {
  order.status = status;
  reserveCost(world, order);
};

export const cancelOrder = (world: World, order: Order) => closeOrder(world, order, 6);

export const averagePrice = ({ filled, filledValue }: Order) =>
  filled ? dividedBy(filledValue, filled) : 0n;

export const isTradingTime = ({ clock, tradingHours: { open, close } }: World, time: number) => {
  const hour = clock.hour(time);
  return open < close ? hour >= open && hour < close : hour >= open || hour < close;
};

/** Largest part of an order that is filled at once, in QEL, and the pause before the next part. */
const MAX_FILL = amount(2_500);
const PAUSE_MS = 12_000;

/**
 * Simulates the market: fills an order in steps while the market price meets its limit, until it is
 * complete or expires.
 */
export const matchOrder = (world: World, order: Order, time = world.clock.now()) => {
  if (!isOpen(order)) return;
  if (time >= order.expires) return closeOrder(world, order, 7);
  const pair = world.pairs.find(({ name }) => name === order.pair);
  if (pair && isTradingTime(world, time)) {
    const price = priceAt(pair, time);
    const isMatch = order.direction === 0 ? order.price >= price : order.price <= price;
    const remaining = order.quantity - order.filled;
    const limit = order.type === 2 ? remaining : dividedBy(MAX_FILL, price);
    if (isMatch)
      fillOrder(world, order, { price, quantity: remaining < limit ? remaining : limit, time });
  }
  if (!isOpen(order)) return;
  world.due.at(Math.min(time + PAUSE_MS, order.expires), at => matchOrder(world, order, at));
};
