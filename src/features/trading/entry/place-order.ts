import { inQel, toPlainDecimal } from '@/core/formats/numbers';
import { LOOK_UP, type Quiet } from '@/core/request/carry-out';
import { findRecord } from '@/core/request/attempt-records';
import { makeOnce } from '@/core/request/make-once';
import type { RequestFailure } from '@/core/request/result';
import { createOrder, getOrderListByPage, type OrderTerms, type TradeOrder } from '../api';
import { ORDER_TABS } from '../orders/order-tabs';

const newestOrders = (quiet: Quiet) => {
  const statusList = [...ORDER_TABS.HistoryOrder.statusList];
  return getOrderListByPage({ current: 1, size: 10, currencyPair: '', statusList }, quiet);
};

/** "2 × 12 QEL" for a limit order, otherwise the quantity or the total. */
const termsOf = ({ quantity, amount, price }: OrderTerms) => {
  if (quantity === undefined) return inQel(amount);
  const figure = toPlainDecimal(quantity);
  return price === undefined ? figure : `${figure} × ${inQel(price)}`;
};

/** Resolves to the server's response, or to the order from the history if the response was lost. */
export const placeOrder = (order: OrderTerms, action: string, isWanted: () => boolean) => {
  const { currencyPair, direction, orderType, quantity, price } = order;
  return makeOnce<TradeOrder, TradeOrder | RequestFailure>({
    kind: 'order',
    summary: [action, termsOf(order)],
    // market purchases have no quantity, and only limit orders have a price
    record: { currencyPair, direction, orderType, amount: quantity, price },
    list: newestOrders,
    isWanted,
    isIdempotent: true,
    send: async (quiet, attempt) => {
      const outcome = await createOrder({ ...order, uniqueRequestId: attempt.id }, quiet);
      const [failure, answer] = outcome;
      if (failure || answer.data) return outcome;
      // usually rejected, but the order may exist
      const [unread, page] = await newestOrders({ ...quiet, ...LOOK_UP });
      if (unread) return [Object.assign(unread, { lacksData: true } as const), undefined];
      const placed = findRecord(page.records ?? [], attempt);
      return placed ? [null, placed] : outcome;
    },
  });
};
