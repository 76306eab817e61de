import { carryOut } from '@/core/request/carry-out';
import { isUnanswered } from '@/core/request/result';
import { createOrder, getOrderListByPage, type CreateOrderRequest, type TradeOrder } from '../api';
import { ORDER_TABS } from '../orders/order-tabs';
import type { SessionSnapshot } from '../session/trading-session';

/** A purchase at the market's price names no quantity, and only limit orders a price. */
const isSame = (order: CreateOrderRequest, placed: TradeOrder) =>
  placed.orderType === order.orderType &&
  [undefined, Number(placed.amount)].includes(order.quantity) &&
  [undefined, Number(placed.price)].includes(order.price);

type Placed = { order: CreateOrderRequest; since: number };

/** The same for every order that asks for the same. */
const contentOf = (order: CreateOrderRequest) => JSON.stringify({ ...order, uniqueRequestId: '' });

/**
 * Places orders. One whose answer was lost may stand all the same: it is looked for among those that are younger
 * than the time at which the session was read. When it is not found and the user sends the same again, it goes
 * under the same id, of which the platform makes no second order.
 */
export const createPlacer = () => {
  const unanswered = new Map<string, Placed>();

  return async (asked: CreateOrderRequest, { serverTimeMs }: SessionSnapshot) => {
    const content = contentOf(asked);
    const repeated = unanswered.get(content);
    const { order, since } = repeated ?? { order: asked, since: serverTimeMs };
    const outcome = await carryOut(
      quiet => createOrder(order, quiet),
      async (quiet, problem) => {
        if (!isUnanswered(problem) && !repeated) return false;
        const { currencyPair, direction } = order;
        const statusList = [...ORDER_TABS.HistoryOrder.statusList];
        const younger = { currencyPair, direction, startTime: since, statusList };
        const [, page] = await getOrderListByPage({ current: 1, size: 10, ...younger }, quiet);
        return (page?.records ?? []).some(placed => placed && isSame(order, placed));
      },
    );
    const [failure] = outcome;
    if (failure && isUnanswered(failure)) unanswered.set(content, { order, since });
    else unanswered.delete(content);
    return outcome;
  };
};
