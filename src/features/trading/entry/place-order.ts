import type { Quiet } from '@/core/request/carry-out';
import { makeOnce } from '@/core/request/make-once';
import { createOrder, getOrderListByPage, type OrderTerms } from '../api';
import { ORDER_TABS } from '../orders/order-tabs';

const newestOrders = (quiet: Quiet) => {
  const statusList = [...ORDER_TABS.HistoryOrder.statusList];
  return getOrderListByPage({ current: 1, size: 10, currencyPair: '', statusList }, quiet);
};

/** Places an order once, even if the response is lost. */
export const placeOrder = (order: OrderTerms, action: string, isWanted: () => boolean) => {
  const { currencyPair, direction, orderType, quantity, amount, price } = order;
  return makeOnce({
    kind: 'order',
    summary: [action, quantity ?? `${amount} QEL`, price && `${price} QEL`],
    // market purchases have no quantity, and only limit orders have a price
    record: { currencyPair, direction, orderType, amount: quantity, price },
    list: newestOrders,
    isWanted,
    isIdempotent: true,
    send: (quiet, { id }) => createOrder({ ...order, uniqueRequestId: id }, quiet),
  });
};
