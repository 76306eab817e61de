import { formatNumberWithUnit, type Amount } from '@/core/formats/numbers';

/** An amount on a tile: three decimals up to a thousand, then two with a unit. */
export const formatValue = (value: Amount) => {
  const number = Number(value);
  if (!Number.isFinite(number)) return '-';
  return formatNumberWithUnit(number, Math.abs(number) < 1000 ? 3 : 2);
};
