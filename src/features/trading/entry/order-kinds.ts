import type { LabelKey } from '@/localisation/i18n';
import type { OrderDirection, OrderType } from '../api';

export type OrderField = 'price' | 'amount' | 'total';

type Input = {
  field: OrderField;
  /** Decimals that can be typed. */
  precision: number;
  placeholder: LabelKey;
};

/** What tells the four order forms apart. */
export type OrderKind = {
  direction: OrderDirection;
  orderType: OrderType;
  /** The figure on top. */
  headline: 'amount' | 'total';
  /** What the user types, and finds again in the summary. */
  inputs: readonly Input[];
  /** Analytics event, with its label. */
  event: readonly [name: string, label: string];
};

const LIMIT_INPUTS: readonly Input[] = [
  { field: 'price', precision: 3, placeholder: 'trade:market.trade.inputPlaceholder' },
  { field: 'amount', precision: 5, placeholder: 'trade:market.trade.inputPlaceholder' },
  { field: 'total', precision: 3, placeholder: 'trade:market.trade.totalPlaceholder' },
];

export const ORDER_KINDS = {
  BuyLimitPrice: {
    direction: 0,
    orderType: 1,
    headline: 'total',
    inputs: LIMIT_INPUTS,
    event: ['trade_buy_limit_price', '限价买入'],
  },
  BuyMarketPrice: {
    direction: 0,
    orderType: 2,
    headline: 'total',
    inputs: [{ field: 'total', precision: 8, placeholder: 'trade:market.trade.totalPlaceholder' }],
    event: ['trade_buy_market_price', '市价买入'],
  },
  SellLimitPrice: {
    direction: 1,
    orderType: 1,
    headline: 'total',
    inputs: LIMIT_INPUTS,
    event: ['trade_sell_limit_price', '限价卖出'],
  },
  SellMarketPrice: {
    direction: 1,
    orderType: 2,
    headline: 'amount',
    inputs: [
      { field: 'amount', precision: 5, placeholder: 'trade:market.trade.amountPlaceholder' },
    ],
    event: ['trade_sell_market_price', '市价卖出'],
  },
} as const satisfies Record<string, OrderKind>;

export const kindOf = (direction: OrderDirection, orderType: OrderType): OrderKind =>
  Object.values<OrderKind>(ORDER_KINDS).find(
    kind => kind.direction === direction && kind.orderType === orderType,
  ) ?? ORDER_KINDS.BuyLimitPrice;
