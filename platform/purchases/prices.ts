import type { World } from '../base/world';
import { refuse } from '../http/refusal';

/** Exchange rates to yuan. */
const RATES: Readonly<Record<string, number>> = { CNY: 1, USD: 7.2, EUR: 7.8, GBP: 9.1, HKD: 0.92 };

/** Price of one QEL in a currency. */
export const priceIn = ({ qelPrice }: World, currency: string) => {
  const rate = RATES[currency] ?? refuse('badRequest', 'currency');
  return Number((qelPrice / rate).toFixed(4));
};
