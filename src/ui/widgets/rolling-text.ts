import { formatWithThousands, toFixedTrim, type Amount } from '@/core/formats/numbers';

type Options = {
  /** Commas between groups of thousands. */
  useGrouping?: boolean;
  /** At most that many decimals. */
  toFixed?: number;
};

/** The text of a rolling amount; what is no number stays as it is. */
export const rollingText = (value: Amount, { useGrouping, toFixed }: Options) => {
  const number = Number(value ?? 0);
  if (Number.isNaN(number)) return String(value);
  const text = toFixed === undefined ? String(number) : toFixedTrim(number, toFixed);
  return useGrouping ? formatWithThousands(text) : text;
};
