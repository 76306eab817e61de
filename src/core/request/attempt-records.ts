import { readServerTime } from '@/core/formats/times';
import { attemptsOf, type Attempt } from '@/core/stores/attempts';

/** Record times are whole seconds, and the clocks of the platform's machines differ slightly. */
export const CLOCK_TOLERANCE_MS = 2000;

/** A list of the newest records with fewer entries than this is complete. */
const SHORTEST_PAGE = 10;

export const textOf = (value: unknown) => String(value ?? '').trim();

/** The server may write 12.5 as "12.50". Whole numbers stay as they are, since ids can be too long for a number. */
const plainValue = (value: unknown) => {
  const text = textOf(value);
  return typeof value === 'number' || /^-?\d+\.\d+$/.test(text) ? String(Number(text)) : text;
};

/** NaN for records without a time, which are never too old. */
const timeOf = (item: object) =>
  readServerTime(textOf((item as Record<string, unknown>).createTime));

/** Whether a record can be the one that an attempt created. */
export const matches = (item: object, attempt: Attempt) =>
  !(timeOf(item) < attempt.since - CLOCK_TOLERANCE_MS) &&
  Object.entries(attempt.record).every(
    ([name, expected]) =>
      expected === undefined ||
      plainValue((item as Record<string, unknown>)[name]) === plainValue(expected),
  );

/**
 * Looks for the record of an attempt. `record` is certain: no later success and no other unanswered attempt can have
 * created it. With `mayExist` alone, one of them may have.
 */
export const findRecord = <Item extends object>(newest: readonly Item[], attempt: Attempt) => {
  const found = newest.filter(item => matches(item, attempt));
  const unanswered = attemptsOf(attempt.kind);
  const { lookalikes = 0 } = unanswered.find(({ id }) => id === attempt.id) ?? attempt;
  const rivals = unanswered.filter(
    other => other.id !== attempt.id && found.some(item => matches(item, other)),
  );
  const left = found.length - lookalikes;
  return { mayExist: left > 0, record: left > rivals.length ? found[0] : undefined };
};

/** `newest` is undefined if the records could not be read. */
export const stateOf = (attempt: Attempt, newest: readonly object[] | undefined) => {
  if (!newest) return 'uncertain';
  const { mayExist, record } = findRecord(newest, attempt);
  if (record) return 'arrived';
  // on a full page that starts after the attempt, its record may be on the next one
  const earliest = attempt.since - CLOCK_TOLERANCE_MS;
  const isComplete =
    newest.length < SHORTEST_PAGE || !newest.every(item => timeOf(item) >= earliest);
  return mayExist || !isComplete ? 'uncertain' : 'missing';
};
