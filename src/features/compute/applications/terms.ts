import { toNumber } from '@/core/formats/numbers';
import type { ComputeApplyRecord } from '../api';
import { rateOf } from '../shared/rate';

/** Total in yuan, rounded to cents. Shown to the user and sent to the server. Unknown without a rate. */
export const totalOf = (quantity: string, rate: number | undefined) =>
  rate && Number((toNumber(quantity) * rate).toFixed(2));

/** The company's quote, or the rate at the time of the application if there is none. */
export const rateShown = (record: ComputeApplyRecord) =>
  rateOf(record.quoteExchangeRate) ?? rateOf(record.applyExchangeRate);

/** Like `rateShown`. Without a rate, a total of 0 means that it is unknown. */
export const totalShown = (record: ComputeApplyRecord) => {
  const total = toNumber(record.quoteTotalAmount) || toNumber(record.applyTotalAmount);
  return total || rateShown(record) ? total : undefined;
};
