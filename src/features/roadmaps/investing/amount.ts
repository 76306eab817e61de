import type { Amount } from '@/core/formats/numbers';

export const AMOUNT_LIMITS = { maxLength: 12, precision: 5 };

export const hasLimit = (quota: Amount): quota is string | number =>
  quota !== undefined && quota !== null && quota !== '';

/** Whether an amount can be invested: above 0, and within the user's balance and quota. */
export const isInvestable = (amount: string, balance: number, quota: Amount) => {
  const value = Number(amount);
  const isWithinQuota = !hasLimit(quota) || value <= Number(quota);
  return !amount.endsWith('.') && value > 0 && value <= balance && isWithinQuota;
};

/** Percentage that is missing to the target of a fundraising; 0 if the target is exceeded. */
export const missingText = (progressRate: Amount) =>
  `${Math.max(0, 100 - Number(progressRate ?? 0)).toFixed(2)}%`;
