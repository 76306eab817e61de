import type { OrderFilters, OrderLimitConfig, TradeOrder } from '@/features/trading/api';
import type { TradePreferences } from '@/core/api/user';
import type { PageResult } from '@/core/request/pages';
import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { pageOf } from '../http/page';
import { refuse } from '../http/refusal';
import { amount, dividedBy, times, toNumber } from '../ledger/amounts';
import {
  averagePrice,
  cancelOrder,
  fillOrder,
  isOpen,
  openOrder,
  spentAsset,
  type Order,
} from './orders';
import type { World } from '../base/world';

const MARKET = 2;
const BUY = 0;

const toRecord = ({ clock }: World, order: Order): TradeOrder => ({
  id: order.id,
  orderId: order.id,
  currencyPair: order.pair,
  direction: order.direction,
  orderType: order.type,
  status: order.status,
  createTime: clock.write(order.time),
  price: toNumber(order.price),
  avgPrice: toNumber(averagePrice(order)),
  amount: toNumber(order.quantity),
  filledAmount: toNumber(order.filled),
  dealAmount: toNumber(order.dealt),
});

const isTradingTime = ({ clock, tradingHours: { open, close } }: World) => {
  const hour = clock.hour();
  return open < close ? hour >= open && hour < close : hour >= open || hour < close;
};

const createOrder = (call: Call) => {
  const { world, account } = call;
  const pair = world.pairs.find(({ name }) => name === call.text('currencyPair'));
  if (!pair) return refuse('notFound');
  const requestId = call.text('uniqueRequestId');
  if (world.orders.some(order => order.requestId === requestId)) return;
  if (!isTradingTime(world)) refuse('marketClosed');

  const direction = call.number('direction') === BUY ? 0 : 1;
  const isMarket = call.number('orderType') === MARKET;
  const price = isMarket ? pair.price : amount(call.number('price'));
  if (price < pair.lowest || price > pair.highest) refuse('priceOutOfRange');
  const quantity =
    isMarket && direction === BUY
      ? dividedBy(amount(call.number('amount')), price)
      : amount(call.number('quantity'));
  if (quantity <= 0n) refuse('badRequest', 'quantity');

  const order: Order = {
    id: world.ids.next(),
    requestId,
    accountId: account.id,
    pair: pair.name,
    direction,
    type: isMarket ? 2 : 1,
    status: 5,
    time: world.clock.now(),
    price,
    quantity,
    filled: 0n,
    dealt: 0n,
  };
  const cost = direction === BUY ? times(quantity, price) : quantity;
  if (cost > world.ledger.available(account.id, spentAsset(order))) refuse('tooLittle');
  openOrder(world, order);
  const suits = direction === BUY ? price >= pair.price : price <= pair.price;
  if (suits) fillOrder(world, order, pair.price);
};

const ownOrder = (call: Call, orderId: string) =>
  call.world.orders.find(({ id, accountId }) => id === orderId && accountId === call.account.id) ??
  refuse('notFound');

const ownOrders = (call: Call) => {
  const { world, account, fields } = call;
  const { currencyPair, direction, startTime, endTime, statusList } =
    fields as unknown as OrderFilters;
  return world.orders.filter(
    order =>
      order.accountId === account.id &&
      (!currencyPair || currencyPair === order.pair) &&
      (direction === undefined || direction === order.direction) &&
      (startTime === undefined || startTime <= order.time) &&
      (endTime === undefined || endTime >= order.time) &&
      statusList.includes(order.status),
  );
};

export const marketRoutes = ({ get, post }: Api) => {
  get<string>('/order/getSystemCurrentTime', ({ world }) =>
    String(Math.floor(world.clock.now() / 1000)),
  );
  get<OrderLimitConfig>('/order/getLimitConfig', call => {
    const { pairs, tradingHours } = call.world;
    const pair = pairs.find(({ name }) => name === call.text('currencyPair')) ?? refuse('notFound');
    return {
      limitDown: toNumber(pair.lowest),
      limitUp: toNumber(pair.highest),
      openHour: tradingHours.open,
      closeHour: tradingHours.close,
    };
  });

  post('/order/createOrder', createOrder);
  post('/order/cancelOrder', call => {
    const order = ownOrder(call, call.text('orderId'));
    if (!isOpen(order)) refuse('orderClosed');
    cancelOrder(call.world, order);
  });
  get<TradeOrder>('/order/detail/:id', call =>
    toRecord(call.world, ownOrder(call, call.param('id'))),
  );

  const page = (call: Call, orders: Order[]): PageResult<TradeOrder> =>
    pageOf(
      call,
      orders.map(order => toRecord(call.world, order)),
    );
  post<PageResult<TradeOrder>>('/order/page', call => page(call, ownOrders(call)));
  post<PageResult<TradeOrder>>('/order/pageCurrentOrder', call =>
    page(call, ownOrders(call).filter(isOpen)),
  );

  get<TradePreferences>('/order/preference/detail', ({ account }) => account.preferences);
  post<boolean>('/order/preference/save', ({ account, fields }) => {
    Object.assign(account.preferences, fields);
    return true;
  });
};
