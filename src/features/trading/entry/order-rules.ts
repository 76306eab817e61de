import { ASSET_CODE_QEL } from '@/core/constants';
import { toPlainDecimal } from '@/core/formats/numbers';
import type { UserAssetRecord } from '@/features/wallet/api';
import type { LookupValues } from '@/localisation/lookup';
import type { TextKey } from '@/localisation/i18n';
import type { OrderTerms, OrderDirection } from '../api';
import { formatTradingHour, getOrderPriceError } from '../session/trading-hours';
import type { TradingSession } from '../session/use-trading-session';
import { splitPair } from '../shared/currency-pair';
import { affordable, isZero, multiplied, shareOf } from '@/core/formats/decimals';
import type { OrderField, OrderKind } from './order-kinds';

/** Field values as plain decimal texts, empty until entered. */
export type OrderFields = Readonly<Record<OrderField, string>> & {
  /** Whole percent. */
  sliderValue: number;
};

const LIMIT = 1;
const BUY = 0;

/** Reduces typed text to digits, one decimal point and at most `precision` decimals. */
export const filterDecimal = (text: string, precision: number) => {
  const [whole = '', part] = text.replace(/[^0-9.]/g, '').split('.');
  return part === undefined ? whole : `${whole || '0'}.${part.slice(0, precision)}`;
};

/** Recalculates the total. Clearing the field clears it; while the other field is empty it stays unchanged. */
const updateTradingValue = (
  fields: OrderFields,
  key: 'price' | 'amount',
  value: string,
): OrderFields => {
  const other = fields[key === 'price' ? 'amount' : 'price'];
  const total = value && other ? multiplied(other, value, 8) : value && fields.total;
  return { ...fields, [key]: value, total };
};

/** Fields after the user has edited one. In limit orders, the dependent one is recalculated. */
export const typeInto = (
  { orderType }: OrderKind,
  fields: OrderFields,
  field: OrderField,
  value: string,
): OrderFields => {
  if (orderType !== LIMIT) return { ...fields, [field]: value };
  if (field !== 'total') return updateTradingValue(fields, field, value);
  const { price } = fields;
  const amount = value && (price ? affordable(value, price, 8) : fields.amount);
  return { ...fields, total: value, amount };
};

/** Largest quantity that the balance can buy at this price. */
const maxAmountOf = (available: string, price: string) =>
  price && !isZero(available) ? affordable(available, price, 5) : '0';

/** Fields after the slider was moved, which selects a percentage of the available balance. */
export const slideTo = (
  { direction, orderType }: OrderKind,
  fields: OrderFields,
  sliderValue: number,
  available: string,
): OrderFields => {
  const { price } = fields;
  const cleared = { ...fields, sliderValue, amount: '', total: '' };
  if (sliderValue <= 0) return cleared;
  if (orderType !== LIMIT) {
    const share = shareOf(available, sliderValue, 8);
    return direction === BUY ? { ...cleared, total: share } : { ...cleared, amount: share };
  }
  if (direction === BUY && !price) return cleared;
  const maxAmount = direction === BUY ? maxAmountOf(available, price) : available;
  const amount = shareOf(maxAmount, sliderValue, 5);
  return { ...cleared, amount, total: multiplied(amount, price || '0', 8) };
};

/** Fee of 1 %: of the quantity for market sales, otherwise of the total. */
export const feeOf = ({ headline }: OrderKind, fields: OrderFields) =>
  multiplied(fields[headline], '0.01', 8);

/** Tradable balance: QEL for buying, the product for selling. "0" if the user holds none. */
export const spendable = (
  userAssets: readonly UserAssetRecord[],
  direction: OrderDirection,
  currencyPair: string,
) => {
  const spent = direction === BUY ? ASSET_CODE_QEL : splitPair(currencyPair).base;
  const held = Number(userAssets.find(asset => asset?.assetCode === spent)?.canTradingAmount);
  return held > 0 ? toPlainDecimal(held) : '0';
};

/** Request body of the order. Empty fields count as 0. */
export const requestOf = (
  { direction, orderType }: OrderKind,
  fields: OrderFields,
  currencyPair: string,
): OrderTerms => {
  const [price, amount, total] = [fields.price, fields.amount, fields.total].map(Number);
  const common = { currencyPair, direction, orderType };
  if (orderType === LIMIT) return { ...common, quantity: amount, price };
  return direction === BUY ? { ...common, amount: total } : { ...common, quantity: amount, amount };
};

type Problem = readonly [key: TextKey, values?: LookupValues];

const PRICE_PROBLEMS = {
  invalidPrice: 'trade:market.trade.enterPrice',
  invalidLimits: 'trade:market.session.loadFailed',
  belowLimit: 'trade:market.trade.priceOutOfRange',
  aboveLimit: 'trade:market.trade.priceOutOfRange',
} as const;

/** Message that explains why the order cannot be submitted now; undefined if it can. */
export const problemOf = (
  order: OrderTerms,
  session: ReturnType<TradingSession['getCurrentSession']>,
  available: string,
): Problem | undefined => {
  const { direction, orderType, currencyPair } = order;
  const { base, quote } = splitPair(currencyPair);
  if (!session) return ['trade:market.session.loadFailed'];

  const { window, limits } = session;
  if (!window.isOpen) {
    const { openHour, closeHour } = window;
    const hours = { open: formatTradingHour(openHour), close: formatTradingHour(closeHour) };
    return ['trade:market.session.hours', hours];
  }
  if (isZero(available)) {
    return ['trade:market.trade.insufficient', { unit: direction === BUY ? quote : base }];
  }
  if (orderType === LIMIT) {
    const wrong = getOrderPriceError(order.price ?? NaN, limits);
    const range = { min: limits.limitDown, max: limits.limitUp, unit: quote };
    if (wrong) return [PRICE_PROBLEMS[wrong], range];
  }
  const size = orderType === LIMIT ? order.quantity : order.amount;
  if (size !== undefined && Number.isFinite(size) && size > 0) return undefined;
  const byTotal = orderType !== LIMIT && direction === BUY;
  return [byTotal ? 'trade:market.trade.enterTotal' : 'trade:market.trade.enterAmount'];
};
