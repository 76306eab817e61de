/** An exchange rate as a number; without one it is 0. */
export const rateOf = (rate: number | string | null | undefined) => Number(rate) || 0;
