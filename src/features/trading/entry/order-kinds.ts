import type { LabelKey } from '@/localisation/i18n';
import type { OrderDirection, OrderType } from '../api';

export type OrderField = 'price' | 'amount' | 'total';

type Input = {
  field: OrderField;
  /** Maximum number of decimals. */
  precision: number;
  placeholder: LabelKey;
};

/** Differences between the four order forms. */
export type OrderKind = {
  direction: OrderDirection;
  orderType: OrderType;
  /** Field that is shown large at the top. */
  headline: 'amount' | 'total';
  /** Fields of the form, also listed in the confirmation. */
  inputs: readonly Input[];
  /** Analytics event, with its label. */
  event: readonly [name: string, label: string];
};

export const SIDES = [
  { side: 0, label: 'trade:market.switch.buy' },
  { side: 1, label: 'trade:market.switch.sell' },
] as const satisfies readonly { side: OrderDirection; label: LabelKey }[];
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
