import { toNumber } from '@/core/formats/numbers';
import type { ComputeApplyRecord } from '../api';

/** Total in yuan, rounded to cents. Shown to the user and sent to the server. */
export const totalOf = (quantity: string, rate: number) =>
  Number((toNumber(quantity) * toNumber(rate)).toFixed(2));

/** The company's quote, or the rate at the time of the application if there is none. */
export const rateShown = (record: ComputeApplyRecord) =>
  toNumber(record.quoteExchangeRate) || toNumber(record.applyExchangeRate);

export const totalShown = (record: ComputeApplyRecord) =>
  toNumber(record.quoteTotalAmount) || toNumber(record.applyTotalAmount);
