/** Exchange rate as a number, 0 if missing. */
export const rateOf = (rate: number | string | null | undefined) => Number(rate) || 0;
