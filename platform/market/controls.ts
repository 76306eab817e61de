import { amount } from '../ledger/amounts';
import type { World } from '../base/world';
import { closeOrder, fillOrder, isOpen } from './orders';

const findOpen = ({ orders }: World, orderId: string) => {
  const order = orders.find(({ id }) => id === orderId);
  if (!order || !isOpen(order)) throw new Error(`Order ${orderId} is not open.`);
  return order;
};

export const marketControls = (world: World) => ({
  /** Others take an open order, whole or in part, at its price. */
  takeOrder: (orderId: string, quantity?: number) =>
    fillOrder(world, findOpen(world, orderId), {
      quantity: quantity === undefined ? undefined : amount(quantity),
    }),

  /** The platform ends an open order by itself. */
  closeOrder: (orderId: string) => closeOrder(world, findOpen(world, orderId), 8),

  /** Whole hours of the UTC+8 day; orders are refused outside them. */
  setTradingHours: (open: number, close: number) => {
    world.tradingHours = { open, close };
  },

  /** From now on the price of a pair, such as "ZHIX/QEL", stands still. */
  setPrice: (name: string, price: number) => {
    const pair = world.pairs.find(known => known.name === name);
    if (!pair) throw new Error(`Nobody trades ${name}.`);
    pair.rest = { since: world.clock.now(), price: amount(price) };
  },
});
