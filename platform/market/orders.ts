import type { OrderDirection, OrderType } from '@/features/trading/api';
import { amount, dividedBy, times, type Amount } from '../ledger/amounts';
import { QEL } from '../ledger/ledger';
import type { World } from '../base/world';
import { priceAt, productOf } from './pairs';

/** 1 pending, 2 awaits its transfer, 3 partly exchanged, 4 exchanged, 5 open, 6 cancelled, 7 expired, 8 closed. */
type OrderStatus = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8;

type Fill = { time: number; price: Amount; quantity: Amount };

export type Order = {
  id: string;
  /** Made up by the app, so that a repeated call creates nothing new. */
  requestId: string;
  accountId: string;
  pair: string;
  direction: OrderDirection;
  type: OrderType;
  status: OrderStatus;
  time: number;
  /** What is left of it then is taken back. */
  expires: number;
  price: Amount;
  quantity: Amount;
  filled: Amount;
  /** QEL exchanged so far. */
  dealt: Amount;
  fills: Fill[];
};

type NewOrder = Omit<Order, 'status' | 'filled' | 'dealt' | 'fills'>;

const OPEN: readonly OrderStatus[] = [1, 2, 3, 5];

export const isOpen = ({ status }: Order) => OPEN.includes(status);

export const spentAsset = ({ direction, pair }: Pick<Order, 'direction' | 'pair'>) =>
  direction === 0 ? QEL : productOf(pair);

/** Keeps aside what the rest of the order may cost. */
const holdRest = ({ ledger }: World, order: Order) => {
  const rest = isOpen(order) ? order.quantity - order.filled : 0n;
  const held = order.direction === 0 ? times(rest, order.price) : rest;
  ledger.hold(order.id, {
    accountId: order.accountId,
    asset: spentAsset(order),
    library: 'circulation',
    amount: held,
  });
};

export const openOrder = (world: World, given: NewOrder): Order => {
  const order: Order = { ...given, status: 5, filled: 0n, dealt: 0n, fills: [] };
  world.orders.unshift(order);
  holdRest(world, order);
  return order;
};

/** What is left of a value after the platform's service loss of 1 %. */
const afterLoss = (value: Amount) => value - value / 100n;

/** Exchanges a part of an order, or all that is left, at a price that suits it. */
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
  order.dealt += value;
  order.fills.push({ time, price, quantity });
  order.status = order.filled >= order.quantity ? 4 : 3;
  holdRest(world, order);
};

/** Ends an order and frees what it held back. */
export const closeOrder = (world: World, order: Order, status: 6 | 7 | 8) => {
  order.status = status;
  holdRest(world, order);
};

export const cancelOrder = (world: World, order: Order) => closeOrder(world, order, 6);

export const averagePrice = ({ filled, dealt }: Order) => (filled ? dividedBy(dealt, filled) : 0n);

export const isTradingTime = ({ clock, tradingHours: { open, close } }: World, time: number) => {
  const hour = clock.hour(time);
  return open < close ? hour >= open && hour < close : hour >= open || hour < close;
};

/** What others take of an order at once, in QEL, and how long until they come back for more. */
const DEPTH = amount(2_500);
const PAUSE_MS = 12_000;

/** Others exchange with an order whenever the market's price suits it, until it is filled or expires. */
export const exchange = (world: World, order: Order, time = world.clock.now()) => {
  if (!isOpen(order)) return;
  if (time >= order.expires) return closeOrder(world, order, 7);
  const pair = world.pairs.find(({ name }) => name === order.pair);
  if (pair && isTradingTime(world, time)) {
    const price = priceAt(pair, time);
    const suits = order.direction === 0 ? order.price >= price : order.price <= price;
    const rest = order.quantity - order.filled;
    const most = order.type === 2 ? rest : dividedBy(DEPTH, price);
    if (suits) fillOrder(world, order, { price, quantity: rest < most ? rest : most, time });
  }
  if (!isOpen(order)) return;
  world.due.at(Math.min(time + PAUSE_MS, order.expires), at => exchange(world, order, at));
};
