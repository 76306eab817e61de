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
    /** Opening and closing hour in UTC+8. */
    tradingHours: { open: number; close: number };
  }
}

/** Simulated market of project products against QEL, with the users' orders. */
export const market = topic({
  create: () => ({ pairs: seedPairs(), orders: [], tradingHours: { open: 0, close: 24 } }),
  seed: seedOrders,
  routes: marketRoutes,
  controls: marketControls,
  tasks: ({ orders }) =>
    orders.filter(isOpen).map(order => ({
      title: `${order.direction === 0 ? 'Buy' : 'Sell'} order for ${toNumber(order.quantity - order.filled)} ${order.pair} at ${toNumber(order.price)}`,
      actions: [
        ['Fill', 'takeOrder', order.id],
        ['Close', 'closeOrder', order.id],
      ],
      canAutoReply: true,
    })),
});
