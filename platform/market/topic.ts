import { topic } from '../base/topic';
import { toNumber } from '../ledger/amounts';
import { marketControls } from './controls';
import { isOpen, type Order } from './orders';
import { seedPairs, type Pair } from './pairs';
import { marketRoutes } from './routes';
import { seedOrders } from './seeds';

declare module '../base/world' {
  interface World {
    pairs: Pair[];
    /** Newest first. */
    orders: Order[];
    /** Whole hours of the UTC+8 day. */
    tradingHours: { open: number; close: number };
  }
}

/** What is traded against QEL, and the orders for it. Prices move, and others take what suits them. */
export const market = topic({
  create: () => ({ pairs: seedPairs(), orders: [], tradingHours: { open: 0, close: 24 } }),
  seed: seedOrders,
  routes: marketRoutes,
  controls: marketControls,
  tasks: ({ orders }) =>
    orders.filter(isOpen).map(order => ({
      title: `Order: ${order.direction === 0 ? 'buys' : 'sells'} ${toNumber(order.quantity - order.filled)} ${order.pair} at ${toNumber(order.price)}`,
      actions: [
        ['Take it', 'takeOrder', order.id],
        ['Close it', 'closeOrder', order.id],
      ],
      canAutoReply: true,
    })),
});
