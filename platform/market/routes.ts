import { createHash } from 'node:crypto';
import type {
  MarketTicker,
  OrderFilters,
  OrderLimitConfig,
  Ticker24h,
  TickerOverview,
  TradeOrder,
} from '@/features/trading/api';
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
  matchOrder,
  isOpen,
  isTradingTime,
  openOrder,
  spentAsset,
  type Order,
} from './orders';
import { HOUR_MS } from '../base/durations';
import type { World } from '../base/world';
import { dayOf, priceAt, productOf, projectOf, type Pair } from './pairs';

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
  dealAmount: toNumber(order.filledValue),
});

const requestedPair = (call: Call) =>
  call.world.pairs.find(({ name }) => name === call.text('currencyPair')) ?? refuse('notFound');

/** Creates an order and returns its id. A repeated request returns the id of the existing order. */
const createOrder = (call: Call): string => {
  const { world, account } = call;
  const pair = requestedPair(call);
  const requestId = call.text('uniqueRequestId');
  const existing = world.orders.find(
    order => order.requestId === requestId && order.accountId === account.id,
  );
  if (existing) return existing.id;
  const time = world.clock.now();
  if (!isTradingTime(world, time)) refuse('marketClosed');

  const direction = call.number('direction') === BUY ? 0 : 1;
  const isMarket = call.number('orderType') === MARKET;
  const price = isMarket ? priceAt(pair, time) : amount(call.number('price'));
  if (price < pair.lowest || price > pair.highest) refuse('priceOutOfRange');
  const quantity =
    isMarket && direction === BUY
      ? dividedBy(amount(call.number('amount')), price)
      : amount(call.number('quantity'));
  if (quantity <= 0n) refuse('badRequest', 'quantity');

  const spent = spentAsset({ direction, pair: pair.name });
  const cost = direction === BUY ? times(quantity, price) : quantity;
  if (cost > world.ledger.available(account.id, spent, 'circulation')) refuse('tooLittle');
  const order = openOrder(world, {
    id: world.ids.next(),
    requestId,
    accountId: account.id,
    pair: pair.name,
    direction,
    type: isMarket ? 2 : 1,
    time,
    expires: time + account.preferences.orderTimeout * HOUR_MS,
    price,
    quantity,
  });
  matchOrder(world, order, time);
  return order.id;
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

const orderRoutes = ({ get, post }: Api) => {
  get<string>('/order/getSystemCurrentTime', ({ world }) =>
    String(Math.floor(world.clock.now() / 1000)),
  );
  get<OrderLimitConfig>('/order/getLimitConfig', call => {
    const { lowest, highest } = requestedPair(call);
    const { open, close } = call.world.tradingHours;
    return {
      limitDown: toNumber(lowest),
      limitUp: toNumber(highest),
      openHour: open,
      closeHour: close,
    };
  });

  post<string>('/order/createOrder', createOrder);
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

const toTicker = (call: Call, pair: Pair): MarketTicker => {
  const { world, account, isEnglish } = call;
  const project = projectOf(world, pair);
  const { turnover24h, volume24h, priceChangePercent } = dayOf(world, pair);
  return {
    currencyPair: pair.name,
    projectId: Number(project?.id),
    projectName: project?.name[isEnglish ? 1 : 0],
    projectIcon: project?.icon,
    projectIntro: project?.intro[isEnglish ? 1 : 0],
    turnover: turnover24h,
    volume: volume24h,
    priceChangePercent,
    favorite: world.favourites.has(account.id, productOf(pair.name)),
  };
};

const marketValue = (world: World, pair: Pair) =>
  toNumber(priceAt(pair, world.clock.now())) * pair.supply.maximum;

const toOverview = (call: Call, pair: Pair): TickerOverview => {
  const { world, isEnglish } = call;
  const { accounts, clock, pairs } = world;
  const project = projectOf(world, pair);
  const value = marketValue(world, pair);
  const ago = (days: number) => clock.write(clock.now() - days * 24 * HOUR_MS);
  const rounded = (value: number, digits = 3) => Number(value.toFixed(digits));
  return {
    rank: 1 + pairs.filter(other => marketValue(world, other) > value).length,
    currencyPair: pair.name,
    marketCap: rounded(value * pair.supply.share, 2),
    publishPrice: rounded(pair.averagePrice * 0.62),
    publishTime: ago(412).slice(0, 10),
    allTimeHigh: rounded(pair.averagePrice * 1.34),
    allTimeHighTime: ago(96),
    allTimeLow: rounded(pair.averagePrice * 0.48),
    allTimeLowTime: ago(371),
    maxSupply: pair.supply.maximum,
    totalSupply: pair.supply.maximum * pair.supply.share,
    completeLiquidityMarketCap: rounded(value, 2),
    holder: pair.holders,
    contractAddress: `0x${createHash('sha256').update(pair.name).digest('hex').slice(0, 40)}`,
    projectIntro: project?.intro[isEnglish ? 1 : 0] ?? '',
    members: (project?.memberIds ?? []).flatMap(memberId => {
      const account = accounts.byId(memberId);
      if (!account) return [];
      const { avatar: memberAvatar, nickname: memberName, phone, email } = account;
      return { memberId, memberAvatar, memberName, memberPhone: phone, memberEmail: email };
    }),
  };
};

const pairRoutes = ({ get }: Api) => {
  get<MarketTicker[]>('/market/tickers', call => {
    const name = call.fields.currencyPair;
    return call.world.pairs
      .filter(pair => !name || pair.name === name)
      .map(pair => toTicker(call, pair));
  });
  get<Ticker24h>('/market/getMarket24h', call => dayOf(call.world, requestedPair(call)));
  get<TickerOverview>('/market/getOverview', call => toOverview(call, requestedPair(call)));
};

export const marketRoutes = (api: Api) => {
  orderRoutes(api);
  pairRoutes(api);
};
