import type { Quiet } from '@/core/request/carry-out';
import type { PageQuery, PageResult } from '@/core/request/pages';
import { path } from '@/core/request/path';
import { request } from '@/core/request/request';
import { result, wholeResult, type RequestFailure } from '@/core/request/result';

// ─── Orders

/** 0 buy, 1 sell. */
export type OrderDirection = 0 | 1;

/** 1 limit, 2 market. */
export type OrderType = 1 | 2;

/** Limits and session hours of a pair; whole hours of the UTC+8 day. */
export type OrderLimitConfig = {
  limitDown: number;
  limitUp: number;
  openHour: number;
  closeHour: number;
};

/** Which of quantity, amount and price an order has depends on its type and direction. */
export type OrderTerms = {
  /** Asset code of the project, "/", "QEL". */
  currencyPair: string;
  direction: OrderDirection;
  orderType: OrderType;
  quantity?: number;
  amount?: number;
  price?: number;
};

export type CreateOrderRequest = OrderTerms & {
  /** A UUID for every submission, so that a repeated one is known as such. */
  uniqueRequestId: string;
};

export type OrderFilters = {
  /** Empty for all pairs. */
  currencyPair: string;
  /** Absent for both. */
  direction?: OrderDirection;
  /** Milliseconds. */
  startTime?: number;
  endTime?: number;
  statusList: number[];
};

export type TradeOrder = {
  id?: string;
  /** Also the number that is shown. */
  orderId: string;
  currencyPair: string;
  direction: OrderDirection;
  orderType: OrderType;
  /** 1 to 8. */
  status: number;
  createTime: string;
  price: number;
  avgPrice: number;
  /** Ordered quantity. */
  amount: number;
  filledAmount: number;
  /** Value exchanged. */
  dealAmount: number;
};

type OrderQuery = PageQuery & OrderFilters;

export const getOrderLimitConfig = (currencyPair: string) =>
  result(
    request.get<OrderLimitConfig>('/order/getLimitConfig', { currencyPair }, { ignoreError: true }),
  );

/** Seconds of the server's clock. */
export const getOrderSystemCurrentTime = () =>
  result(
    request.get<number | string>('/order/getSystemCurrentTime', undefined, { ignoreError: true }),
  );

/** Without `data` the order was not taken; the answer may then say why. */
export const createOrder = (order: CreateOrderRequest, quiet?: Quiet) =>
  wholeResult(request.post<never, RequestFailure>('/order/createOrder', order, quiet));

export const cancelOrder = (orderId: string, quiet?: Quiet) =>
  result(request.post('/order/cancelOrder', { orderId }, quiet));

export const getOrderListByPage = (query: OrderQuery, quiet?: Quiet) =>
  result(request.post<PageResult<TradeOrder>>('/order/page', query, quiet));

/** Orders that are still open. */
export const getCurrentOrderListByPage = (query: OrderQuery) =>
  result(request.post<PageResult<TradeOrder>>('/order/pageCurrentOrder', query));

export const getOrderDetail = (orderId: string, quiet?: Quiet) =>
  result(request.get<TradeOrder>(path`/order/detail/${orderId}`, undefined, quiet));

/** No screen calls it at present. */
export const checkOrder = (order: object) => result(request.post('/order/checkOrder', order));

// ─── Markets

/** One trading pair. */
export type MarketTicker = {
  /** Asset code of the project, "/", "QEL". */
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
  /** QEL for one unit of the product. */
  currentPrice: number;
  /** 2.5 is 2.5 %. */
  priceChangePercent: number;
  high24h: number;
  low24h: number;
  /** QEL exchanged. */
  turnover24h: number;
  /** Units exchanged. */
  volume24h: number;
};

export type OverviewMember = {
  /** Id of the user. */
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
  /** 0 for none. */
  allTimeHigh: number;
  allTimeHighTime: string;
  /** 0 for none. */
  allTimeLow: number;
  allTimeLowTime: string;
  maxSupply: number;
  totalSupply: number;
  /** The value if every unit circulated. */
  completeLiquidityMarketCap: number;
  holder: number;
  contractAddress: string;
  projectIntro: string;
  members: OverviewMember[];
};

/** Every pair, or the given one. */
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
  /** Its asset code, which also is the name of its product. */
  code: string;
  /** Stored path of its picture. */
  icon?: string;
  /** 5 for one whose product is issued. */
  status?: number;
  intro?: string;
  hold?: number;
  total?: number;
  liquid?: number;
};

export const getProjectDetail = (projectId: string) =>
  result(request.get<ProjectRecord | null>(path`/system/project/detail/${projectId}`));
