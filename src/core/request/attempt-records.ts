import { readServerTime } from '@/core/formats/times';
import type { Attempt } from '@/core/stores/attempts';

/** Largest expected difference between the clocks of the platform's machines. */
export const CLOCK_TOLERANCE_MS = 5000;

/** Includes the time in which the user may be entering a TOTP code. Later records belong to something else. */
const LONGEST_DELAY_MS = 2 * 60_000;

export const textOf = (value: unknown) => String(value ?? '').trim();

/** The server may write 12.5 as "12.50". Whole numbers stay as they are, since ids can be too long for a number. */
const plainValue = (value: unknown) => {
  const text = textOf(value);
  return typeof value === 'number' || /^-?\d+\.\d+$/.test(text) ? String(Number(text)) : text;
};

/** Whether a record was created by an attempt: all fields are the same, and it appeared right after the request. */
const matches = (item: object, { since, record }: Attempt) => {
  const { createTime, ...fields } = item as Readonly<Record<string, unknown>>;
  const delay = readServerTime(textOf(createTime)) - since;
  const isInTime = delay >= -CLOCK_TOLERANCE_MS && delay <= LONGEST_DELAY_MS;
  return (
    // some records have no time
    (isInTime || createTime === undefined) &&
    Object.entries(record).every(
      ([name, value]) => value === undefined || plainValue(fields[name]) === plainValue(value),
    )
  );
};

/** Record of an attempt. If there is none, the attempt may still have succeeded: the list may show it differently. */
export const findRecord = <Item extends object>(newest: readonly Item[], attempt: Attempt) =>
  newest.find(item => matches(item, attempt));
