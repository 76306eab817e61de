import type { Quiet } from '@/core/request/carry-out';
import type { PageQuery, PageResult } from '@/core/request/pages';
import { path } from '@/core/request/path';
import { request } from '@/core/request/request';
import { result, wholeResult, type ApiResult, type RequestFailure } from '@/core/request/result';

// ─── Orders

/** 0 buy, 1 sell. */
export type OrderDirection = 0 | 1;

/** 1 limit, 2 market. */
export type OrderType = 1 | 2;

/** Price limits and trading hours of a pair. Hours are whole hours in UTC+8. */
export type OrderLimitConfig = {
  limitDown: number;
  limitUp: number;
  openHour: number;
  closeHour: number;
};

/** Limit orders have `quantity` and `price`; market orders have `amount`, and sales also `quantity`. */
export type OrderTerms = {
  /** "ZHIX/QEL": asset code of the project and QEL. */
  currencyPair: string;
  direction: OrderDirection;
  orderType: OrderType;
  quantity?: number;
  amount?: number;
  price?: number;
};

export type CreateOrderRequest = OrderTerms & {
  /** Idempotency key: a new UUID for each submission. */
  uniqueRequestId: string;
};

export type OrderFilters = {
  /** Empty for all pairs. */
  currencyPair: string;
  /** Absent for both directions. */
  direction?: OrderDirection;
  /** Milliseconds. */
  startTime?: number;
  endTime?: number;
  statusList: number[];
};

export type TradeOrder = {
  id?: string;
  /** Shown to the user as the order number. */
  orderId: string;
  currencyPair: string;
  direction: OrderDirection;
  orderType: OrderType;
  /** 1 to 8; `ORDER_STATUS_MAP` has their names. */
  status: number;
  createTime: string;
  price: number;
  avgPrice: number;
  /** Ordered quantity. */
  amount: number;
  filledAmount: number;
  /** Traded value in QEL. */
  dealAmount: number;
};

type OrderQuery = PageQuery & OrderFilters;

export const getOrderLimitConfig = (currencyPair: string) =>
  result(
    request.get<OrderLimitConfig>('/order/getLimitConfig', { currencyPair }, { ignoreError: true }),
  );

/** Server time in seconds since the epoch. */
export const getOrderSystemCurrentTime = () =>
  result(
    request.get<number | string>('/order/getSystemCurrentTime', undefined, { ignoreError: true }),
  );

/** A response without `data` is a failure, and may contain the reason. Whether the order exists is uncertain. */
export const createOrder = async (order: CreateOrderRequest, quiet?: Quiet): Promise<ApiResult> => {
  const outcome = await wholeResult(
    request.post<never, RequestFailure>('/order/createOrder', order, quiet),
  );
  const [failure, response] = outcome;
  return failure || response.data ? outcome : [{ ...response, lacksData: true }, undefined];
};

export const cancelOrder = (orderId: string, quiet?: Quiet) =>
  result(request.post('/order/cancelOrder', { orderId }, quiet));

export const getOrderListByPage = (query: OrderQuery) =>
  result(request.post<PageResult<TradeOrder>>('/order/page', query));

export const getCurrentOrderListByPage = (query: OrderQuery) =>
  result(request.post<PageResult<TradeOrder>>('/order/pageCurrentOrder', query));

export const getOrderDetail = (orderId: string, quiet?: Quiet) =>
  result(request.get<TradeOrder>(path`/order/detail/${orderId}`, undefined, quiet));

/** No screen calls it at present. */
export const checkOrder = (order: object) => result(request.post('/order/checkOrder', order));

// ─── Markets

export type MarketTicker = {
  /** "ZHIX/QEL": asset code of the project and QEL. */
  currencyPair: string;
  projectId: string | number;
  projectName?: string;
  projectIcon?: string;
  projectIntro?: string;
  turnover?: number;
  volume?: number;
  priceChangePercent?: number;
  favorite?: boolean;
  favoriteId?: string;
};

export type Ticker24h = {
  /** Price of one unit of the product in QEL. */
  currentPrice: number;
  /** Percent: 2.5 means 2.5 %. */
  priceChangePercent: number;
  high24h: number;
  low24h: number;
  /** In QEL. */
  turnover24h: number;
  /** In units of the product. */
  volume24h: number;
};

export type OverviewMember = {
  /** User id. */
  memberId: string;
  memberAvatar?: string;
  memberName: string;
  memberPhone?: string;
  memberEmail?: string;
};

/** Prices and values are in QEL, supplies in units of the product. */
export type TickerOverview = {
  rank: number | string;
  currencyPair: string;
  marketCap: number;
  publishPrice: number;
  publishTime: string;
  /** 0 if there is none yet. */
  allTimeHigh: number;
  allTimeHighTime: string;
  /** 0 if there is none yet. */
  allTimeLow: number;
  allTimeLowTime: string;
  maxSupply: number;
  totalSupply: number;
  /** Market cap if every unit were in circulation. */
  completeLiquidityMarketCap: number;
  holder: number;
  contractAddress: string;
  projectIntro: string;
  members: OverviewMember[];
};

/** All pairs, or only the given one. */
export const getMarketTickers = (currencyPair?: string) =>
  result(
    request.get<MarketTicker[]>('/market/tickers', { currencyPair: currencyPair || undefined }),
  );

export const getMarketTickersPage = (query: PageQuery & { currencyPair: string }) =>
  result(request.post<PageResult<MarketTicker>>('/market/page', query));

export const getMarket24h = (currencyPair: string) =>
  result(request.get<Ticker24h | null>('/market/getMarket24h', { currencyPair }));

export const getTickerOverview = (currencyPair: string) =>
  result(request.get<TickerOverview | null>('/market/getOverview', { currencyPair }));

/** No screen calls this one and the next two at present. */
export const getKlineHistory = (query: Record<string, unknown>) =>
  result(
    request.get('/market/getVolHistory', query, {
      headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    }),
  );

export const getOrderBookLevel = (currencyPair: string) =>
  result(request.get('/market/getOrderBookLevel', { currencyPair }));

export const getTradesHistory = (query: Record<string, unknown>) =>
  result(request.get('/market/getTradesHistory', query));

// ─── The project behind a product

export type ProjectRecord = {
  id: string;
  /** Asset code, also used as the name of the product. */
  code: string;
  /** File path of the icon. */
  icon?: string;
  /** 5 once the product has been issued. */
  status?: number;
  intro?: string;
  hold?: number;
  total?: number;
  liquid?: number;
};

export const getProjectDetail = (projectId: string) =>
  result(request.get<ProjectRecord | null>(path`/system/project/detail/${projectId}`));
