import { toNumber, type Amount } from '@/core/formats/numbers';

/** Exchange rate as a number. Undefined if it is missing or 0, which both mean that it is unknown. */
export const rateOf = (rate: Amount) => toNumber(rate) || undefined;
