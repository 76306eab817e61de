import { orDash } from '@/core/formats/numbers';
import type { TradeOrder } from '../api';
import { multiplied } from '@/core/formats/decimals';

/** Filled quantity times the order's price. Market orders have no price and get "-". */
export const exchangedValue = ({ price, filledAmount }: Partial<TradeOrder>) => {
  const [one, other] = [orDash(price), orDash(filledAmount)];
  return one === '-' || other === '-' ? '-' : multiplied(one, other, 20);
};
