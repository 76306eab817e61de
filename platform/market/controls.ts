import { amount } from '../ledger/amounts';
import type { World } from '../base/world';
import { closeOrder, fillOrder, isOpen } from './orders';

const findOpen = ({ orders }: World, orderId: string) => {
  const order = orders.find(({ id }) => id === orderId);
  if (!order || !isOpen(order)) throw new Error(`Order ${orderId} is not open.`);
  return order;
};

export const marketControls = (world: World) => ({
  /** Fills an open order at its own price, completely or in part. */
  takeOrder: (orderId: string, quantity?: number) =>
    fillOrder(world, findOpen(world, orderId), {
      quantity: quantity === undefined ? undefined : amount(quantity),
    }),

  /** Closes an open order on behalf of the platform. */
  closeOrder: (orderId: string) => closeOrder(world, findOpen(world, orderId), 8),

  /** Sets the trading hours in UTC+8. Orders are refused at other times. */
  setTradingHours: (open: number, close: number) => {
    world.tradingHours = { open, close };
  },

  /** Fixes the price of a pair, such as "ZHIX/QEL", from now on. */
  setPrice: (name: string, price: number) => {
    const pair = world.pairs.find(known => known.name === name);
    if (!pair) throw new Error(`There is no pair ${name}.`);
    pair.fixed = { since: world.clock.now(), price: amount(price) };
  },
});
