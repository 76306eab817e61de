import { ASSET_CODE_QEL } from '@/core/constants';
import { toPlainDecimal } from '@/core/formats/numbers';
import type { UserAssetRecord } from '@/features/wallet/api';
import type { LookupValues } from '@/localisation/lookup';
import type { TextKey } from '@/localisation/i18n';
import type { OrderTerms, OrderDirection } from '../api';
import { formatTradingHour, getOrderPriceError } from '../session/trading-hours';
import type { TradingSession } from '../session/use-trading-session';
import { affordable, isZero, multiplied, shareOf } from '@/core/formats/decimals';
import type { OrderField, OrderKind } from './order-kinds';

/** What stands in the fields, as texts in plain digits. */
export type OrderFields = Readonly<Record<OrderField, string>> & {
  /** Whole percent. */
  sliderValue: number;
};

const LIMIT = 1;
const BUY = 0;

/** "ZHIX/QEL" as its product and its currency. */
export const splitPair = (currencyPair: string) => {
  const [pow = '', qel = ''] = currencyPair.split('/');
  return { pow, qel };
};

/** What may be typed: digits and one point, and so many decimals. */
export const filterDecimal = (text: string, precision: number) => {
  const [whole = '', part] = text.replace(/[^0-9.]/g, '').split('.');
  return part === undefined ? whole : `${whole || '0'}.${part.slice(0, precision)}`;
};

/** Price and quantity make the total; without the other of the two it stays as it is. */
const updateTradingValue = (
  fields: OrderFields,
  key: 'price' | 'amount',
  value: string,
): OrderFields => {
  const other = fields[key === 'price' ? 'amount' : 'price'];
  const total = value && other ? multiplied(other, value, 8) : value && fields.total;
  return { ...fields, [key]: value, total };
};

/** The fields after a person has changed one of them. */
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

/** The most that can be bought at the price in the field. */
const maxAmountOf = (available: string, price: string) =>
  price && !isZero(available) ? affordable(available, price, 5) : '0';

/** The fields after a person has moved the slider: a share of what can be spent. */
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
  const most = direction === BUY ? maxAmountOf(available, price) : available;
  const amount = shareOf(most, sliderValue, 5);
  return { ...cleared, amount, total: multiplied(amount, price || '0', 8) };
};

/** The platform keeps 1 %: of the product in a market sale, else of the total. */
export const feeOf = ({ headline }: OrderKind, fields: OrderFields) =>
  multiplied(fields[headline], '0.01', 8);

/** What can be spent on an order; nothing without a holding. */
export const spendable = (
  userAssets: readonly UserAssetRecord[],
  direction: OrderDirection,
  currencyPair: string,
) => {
  const spent = direction === BUY ? ASSET_CODE_QEL : splitPair(currencyPair).pow;
  const held = Number(userAssets.find(({ assetCode }) => assetCode === spent)?.canTradingAmount);
  return held > 0 ? toPlainDecimal(held) : '0';
};

/** The order as it is sent. An empty field counts as 0. */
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

/** Why an order cannot be sent now; nothing when it can. */
export const problemOf = (
  order: OrderTerms,
  session: ReturnType<TradingSession['getCurrentSession']>,
  available: string,
): Problem | undefined => {
  const { direction, orderType, currencyPair } = order;
  const { pow, qel } = splitPair(currencyPair);
  if (!session) return ['trade:market.session.loadFailed'];

  const { window, limits } = session;
  if (!window.isOpen) {
    const { openHour, closeHour } = window;
    const hours = { open: formatTradingHour(openHour), close: formatTradingHour(closeHour) };
    return ['trade:market.session.hours', hours];
  }
  if (isZero(available)) {
    return ['trade:market.trade.insufficient', { unit: direction === BUY ? qel : pow }];
  }
  if (orderType === LIMIT) {
    const wrong = getOrderPriceError(order.price ?? NaN, limits);
    const range = { min: limits.limitDown, max: limits.limitUp, unit: qel };
    if (wrong) return [PRICE_PROBLEMS[wrong], range];
  }
  const size = orderType === LIMIT ? order.quantity : order.amount;
  if (size !== undefined && Number.isFinite(size) && size > 0) return undefined;
  const byTotal = orderType !== LIMIT && direction === BUY;
  return [byTotal ? 'trade:market.trade.enterTotal' : 'trade:market.trade.enterAmount'];
};
