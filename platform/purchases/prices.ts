import type { World } from '../base/world';
import { refuse } from '../http/refusal';

/** Yuan for one unit of each currency. */
const RATES: Readonly<Record<string, number>> = { CNY: 1, USD: 7.2, EUR: 7.8, GBP: 9.1, HKD: 0.92 };

/** What one QEL costs there. */
export const priceIn = ({ qelPrice }: World, currency: string) => {
  const rate = RATES[currency] ?? refuse('badRequest', 'currency');
  return Number((qelPrice / rate).toFixed(4));
};
