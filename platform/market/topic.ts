import { topic } from '../base/topic';
import { amount } from '../ledger/amounts';
import { marketControls } from './controls';
import type { Order, Pair } from './orders';
import { marketRoutes } from './routes';

declare module '../base/world' {
  interface World {
    pairs: Pair[];
    /** Newest first. */
    orders: Order[];
    /** Whole hours of the UTC+8 day. */
    tradingHours: { open: number; close: number };
  }
}

const seedPairs = (): Pair[] => [
  { name: 'ZHIX/QEL', price: amount(12.5), lowest: amount(10), highest: amount(15) },
  { name: 'LUMA/QEL', price: amount(3.184), lowest: amount(2.5), highest: amount(3.8) },
];

/** What is traded against QEL, and the orders for it. */
export const market = topic({
  create: () => ({ pairs: seedPairs(), orders: [], tradingHours: { open: 0, close: 24 } }),
  routes: marketRoutes,
  controls: marketControls,
});
