import { toNumber } from '@/core/formats/numbers';
import type { ComputeApplyRecord } from '../api';

/** In yuan and cents: what is shown is sent, too. */
export const totalOf = (quantity: string, rate: number) =>
  Number((toNumber(quantity) * toNumber(rate)).toFixed(2));

/** What the company has quoted counts before what the user applied with. */
export const rateShown = (record: ComputeApplyRecord) =>
  toNumber(record.quoteExchangeRate) || toNumber(record.applyExchangeRate);

export const totalShown = (record: ComputeApplyRecord) =>
  toNumber(record.quoteTotalAmount) || toNumber(record.applyTotalAmount);
