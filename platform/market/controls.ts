import { amount } from '../ledger/amounts';
import { fillOrder, isOpen } from './orders';
import type { World } from '../base/world';

export const marketControls = (world: World) => ({
  /** Others take an open order, whole or in part, at its price. */
  takeOrder: (orderId: string, quantity?: number) => {
    const order = world.orders.find(({ id }) => id === orderId);
    if (!order || !isOpen(order)) throw new Error(`Order ${orderId} is not open.`);
    fillOrder(world, order, order.price, quantity === undefined ? undefined : amount(quantity));
  },

  /** Whole hours of the UTC+8 day; orders are refused outside them. */
  setTradingHours: (open: number, close: number) => {
    world.tradingHours = { open, close };
  },
});
