/*
 * Lists the trading and order screens by name. Each `getComponent` requires its module only when
 * called, so importing these lists does not load the screens.
 */
import type { ScreenEntry } from '@/core/navigation/screens';

export const tradeScreens: readonly ScreenEntry[] = [
  { name: 'Market', getComponent: () => require('./market/Market').Market },
  { name: 'ProductIntro', getComponent: () => require('./market/ProductIntro').ProductIntro },
];

export const orderScreens: readonly ScreenEntry[] = [
  { name: 'OrderList', getComponent: () => require('./orders/OrderList').OrderList },
  { name: 'OrderDetail', getComponent: () => require('./orders/OrderDetail').OrderDetail },
];
