import { carryOut } from '@/core/request/carry-out';
import { createOrder, getOrderListByPage, type CreateOrderRequest, type TradeOrder } from '../api';
import { ORDER_TABS } from '../orders/order-tabs';
import type { SessionSnapshot } from '../session/trading-session';

/** A purchase at the market's price names no quantity, and only limit orders a price. */
const isSame = (order: CreateOrderRequest, placed: TradeOrder) =>
  placed.orderType === order.orderType &&
  [undefined, Number(placed.amount)].includes(order.quantity) &&
  [undefined, Number(placed.price)].includes(order.price);

/**
 * Places an order. One whose answer was lost may stand all the same: it is looked for among those that are
 * younger than the time at which the session was read.
 */
export const placeOrder = (order: CreateOrderRequest, { serverTimeMs }: SessionSnapshot) =>
  carryOut(
    quiet => createOrder(order, quiet),
    async (quiet, { code }) => {
      if (code !== undefined) return false;
      const { currencyPair, direction } = order;
      const statusList = [...ORDER_TABS.HistoryOrder.statusList];
      const younger = { currencyPair, direction, startTime: serverTimeMs, statusList };
      const [, page] = await getOrderListByPage({ current: 1, size: 10, ...younger }, quiet);
      return (page?.records ?? []).some(placed => placed && isSame(order, placed));
    },
  );
