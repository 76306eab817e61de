import type { OrderDirection, OrderType } from '@/features/trading/api';
import { dividedBy, times, type Amount } from '../ledger/amounts';
import { QEL } from '../ledger/ledger';
import type { World } from '../base/world';

/** 3 partly exchanged, 4 exchanged, 5 open, 6 cancelled. */
type OrderStatus = 3 | 4 | 5 | 6;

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
  price: Amount;
  quantity: Amount;
  filled: Amount;
  /** QEL exchanged so far. */
  dealt: Amount;
};

/** What is traded against QEL, with the limits of its orders. */
export type Pair = { name: string; price: Amount; lowest: Amount; highest: Amount };

export const isOpen = ({ status }: Order) => status === 3 || status === 5;

export const spentAsset = ({ direction, pair }: Pick<Order, 'direction' | 'pair'>) =>
  direction === 0 ? QEL : pair.replace('/QEL', '');

/** Keeps aside what the rest of the order may cost. */
const holdRest = ({ ledger }: World, order: Order) => {
  const rest = isOpen(order) ? order.quantity - order.filled : 0n;
  const amount = order.direction === 0 ? times(rest, order.price) : rest;
  ledger.hold(order.id, { accountId: order.accountId, asset: spentAsset(order), amount });
};

export const openOrder = (world: World, order: Order) => {
  world.orders.unshift(order);
  holdRest(world, order);
};

/** Exchanges a part of an order, or all that is left, at a price that suits it. */
export const fillOrder = (
  world: World,
  order: Order,
  price = order.price,
  quantity = order.quantity - order.filled,
) => {
  const { accountId, id: businessId, direction, pair } = order;
  const product = pair.replace('/QEL', '');
  const value = times(quantity, price);
  const [gained, paid] = direction === 0 ? [quantity, -value] : [-quantity, value];
  const post = (asset: string, change: Amount) =>
    world.ledger.post({ accountId, asset, change, type: 'swap', businessId });
  post(product, gained);
  post(QEL, paid);
  order.filled += quantity;
  order.dealt += value;
  order.status = order.filled >= order.quantity ? 4 : 3;
  holdRest(world, order);
};

export const cancelOrder = (world: World, order: Order) => {
  order.status = 6;
  holdRest(world, order);
};

export const averagePrice = ({ filled, dealt }: Order) => (filled ? dividedBy(dealt, filled) : 0n);
