import { formatWithThousands, toPlainDecimal, type Amount } from '@/core/formats/numbers';

type Options = {
  /** Separates thousands with commas. */
  useGrouping?: boolean;
  /** Maximum number of decimals. Default: all. */
  toFixed?: number;
};

/** Text of a rolling number. Values that are not numbers are shown unchanged. */
export const rollingText = (value: Amount, { useGrouping, toFixed = 20 }: Options) => {
  const number = Number(value ?? 0);
  if (!Number.isFinite(number)) return String(value);
  const text = toPlainDecimal(number, toFixed);
  return useGrouping ? formatWithThousands(text) : text;
};
