import { request } from '@/core/request/request';
import { result } from '@/core/request/result';

export type TradePreferences = {
  /** 1 limit order, 2 market order. */
  orderType: number;
  /** Start of the price-change period: 1 the last 24 hours, 2 "UTC 00:00", 3 "UTC+8 00:00". */
  priceLimitStart: number;
  /** Hours, 1 to 24. */
  orderTimeout: number;
  /** Confirmations: 1 on, 2 off. */
  limitPrompt: number;
  marketPrompt: number;
  cancelAllPrompt: number;
  /** 0 red for rise and green for fall, 1 the reverse. */
  indicatorColor: number;
  matchTone: number;
  matchPrompt: number;
};

export const getOrderPreference = () =>
  result(request.get<Partial<TradePreferences>>('/order/preference/detail'));
