import type { Amount } from '@/core/formats/numbers';

/** Converts a fraction to a percentage from 0 to 100. It is rounded, since 0.29 * 100 is slightly less than 29. */
export const percentOf = (fraction: Amount) => {
  const percent = Number(((Number(fraction) || 0) * 100).toFixed(6));
  return Math.min(Math.max(percent, 0), 100);
};
