import { orDash } from '@/core/formats/numbers';
import type { TradeOrder } from '../api';
import { multiplied } from '@/core/formats/decimals';

/** What an order has exchanged at its own price; a market order has none. */
export const exchangedValue = ({ price, filledAmount }: Partial<TradeOrder>) => {
  const [one, other] = [orDash(price), orDash(filledAmount)];
  return one === '-' || other === '-' ? '-' : multiplied(one, other, 20);
};
