import type { PageQuery, PageResult } from '@/core/request/pages';
import { path } from '@/core/request/path';
import { request } from '@/core/request/request';
import { result } from '@/core/request/result';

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
export type CreateOrderRequest = {
  /** A new UUID for every submission, so that a repeated one is known as such. */
  uniqueRequestId: string;
  /** Asset code of the project, "/", "QEL". */
  currencyPair: string;
  direction: OrderDirection;
  orderType: OrderType;
  quantity?: number | string;
  amount?: number | string;
  price?: number | string;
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

export const createOrder = (order: CreateOrderRequest) =>
  result(request.post('/order/createOrder', order));

export const cancelOrder = (orderId: string) =>
  result(request.post('/order/cancelOrder', { orderId }));

export const getOrderListByPage = (query: OrderQuery) =>
  result(request.post<PageResult<TradeOrder>>('/order/page', query));

/** Orders that are still open. */
export const getCurrentOrderListByPage = (query: OrderQuery) =>
  result(request.post<PageResult<TradeOrder>>('/order/pageCurrentOrder', query));

export const getOrderDetail = (orderId: string) =>
  result(request.get<TradeOrder>(path`/order/detail/${orderId}`));

/** No screen calls it at present. */
export const checkOrder = (order: object) => result(request.post('/order/checkOrder', order));
