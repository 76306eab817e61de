import { formatWithThousands, toPlainDecimal, type Amount } from '@/core/formats/numbers';

type Options = {
  /** Commas between groups of thousands. */
  useGrouping?: boolean;
  /** At most that many decimals; by default all. */
  toFixed?: number;
};

/** The text of a rolling amount; what is no number stays as it is. */
export const rollingText = (value: Amount, { useGrouping, toFixed = 20 }: Options) => {
  const number = Number(value ?? 0);
  if (!Number.isFinite(number)) return String(value);
  const text = toPlainDecimal(number, toFixed);
  return useGrouping ? formatWithThousands(text) : text;
};
