import { formatNumberWithUnit, type Amount } from '@/core/formats/numbers';

/** Amount on a tile: up to 3 decimals below 1,000, otherwise up to 2 and a unit. */
export const formatValue = (value: Amount) => {
  const number = Number(value);
  if (!Number.isFinite(number)) return '-';
  return formatNumberWithUnit(number, Math.abs(number) < 1000 ? 3 : 2);
};
