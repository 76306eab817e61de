import { formatTradeValue, type Amount } from '@/core/formats/numbers';

/** Amount with a unit for thousands, or "-" if it is missing: `formatTradeValue` alone shows null as 0. */
export const amountText = (amount: Amount) => formatTradeValue(amount ?? undefined);
