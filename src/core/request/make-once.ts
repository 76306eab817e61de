import { readServerTime } from '@/core/formats/times';
import { generateUUID } from '@/core/formats/uuid';
import { ask } from '@/core/overlays/ask';
import { attemptsOf, forgetAttempts, rememberAttempt, type Attempt } from '@/core/stores/attempts';
import { holdLogin, useUserInfo } from '@/core/stores/session';
import { i18n } from '@/localisation/i18n';
import { carryOut, QUIET, type Quiet } from './carry-out';
import { request } from './request';
import { CANCELLED, isUnanswered, type ApiResult } from './result';

type Listed<Item> = readonly Item[] | { records?: readonly Item[] } | null | undefined;

type Submission<Item, Data> = Pick<Attempt, 'kind'> & {
  /** Everything that the user confirmed, as the screen shows it. Empty parts are left out. */
  summary: readonly (string | number | null | undefined)[];
  /** Fields by which the new record can be recognised. `undefined` matches any value. */
  record: Partial<Item>;
  /** Requests the newest records. */
  list: (quiet: Quiet) => Promise<ApiResult<Listed<Item>>>;
  send: (quiet: Quiet, attempt: Attempt) => Promise<ApiResult<Data>>;
  /** Returns false once the user has cancelled or left. Checked right before sending. */
  isWanted: () => boolean;
  /** Set it to false if the screen shows errors itself. */
  showsFailure?: boolean;
};

/** Record times are whole seconds, and the clocks of the platform's machines differ a little. */
const CLOCK_TOLERANCE_MS = 2000;
/** An overloaded platform may still create a record this long after the connection was lost. */
const LATEST_ARRIVAL_MS = 10 * 60_000;

/** A list of newest records with fewer than this is complete. */
const SHORTEST_PAGE = 10;

const textOf = (value: unknown) => String(value ?? '').trim();

/** NaN for records without a time. */
const timeOf = (item: object) =>
  readServerTime(textOf((item as Record<string, unknown>).createTime));

/** False if the record of an attempt may be on a further page. */
const reachesBackTo = (newest: readonly object[], { since }: Attempt) =>
  newest.length < SHORTEST_PAGE ||
  !newest.every(item => timeOf(item) >= since - CLOCK_TOLERANCE_MS);

const matches = (item: object, { since, record }: Attempt) => {
  const fields = item as Record<string, unknown>;
  if (timeOf(item) < since - CLOCK_TOLERANCE_MS) return false;
  return Object.entries(record).every(([name, value]) =>
    typeof value === 'number'
      ? Number(fields[name]) === value
      : value === undefined || textOf(fields[name]) === textOf(value),
  );
};

const contentOf = ({ summary, record }: Attempt) => JSON.stringify([summary, record]);

/** Ids of attempts whose request is in flight. */
const inFlight = new Set<string>();
/** Server time of the last success, by its kind and record. */
const lastSuccess = new Map<string, number>();

/**
 * Looks for the record of an attempt. A match is certain only if no other submission can have created it: neither
 * another unanswered attempt nor a later success.
 */
export const findRecord = <Item extends object>(newest: readonly Item[], attempt: Attempt) => {
  const found = newest.filter(item => matches(item, attempt));
  const known = attemptsOf(attempt.kind);
  const { lookalikes = 0 } = known.find(({ id }) => id === attempt.id) ?? attempt;
  const rivals = known.filter(
    other => other.id !== attempt.id && found.some(item => matches(item, other)),
  );
  const left = found.length - lookalikes;
  return { mayExist: left > 0, record: left > rivals.length ? found[0] : undefined };
};

/** Longest part of an article or comment shown in a question. */
const EXCERPT_LENGTH = 80;

const excerptOf = (text: string) =>
  text.length > EXCERPT_LENGTH ? `${text.slice(0, EXCERPT_LENGTH)}…` : text;

/** Lists earlier attempts that arrived, or may have. Resolves to true if the user wants to submit the new one, too. */
const wantsAnother = (earlier: readonly Attempt[], haveArrived: boolean) => {
  const news = i18n.text(`common:error.${haveArrived ? 'earlierArrived' : 'earlierUnheard'}`);
  const lines = earlier.map(({ summary }) => summary.map(excerptOf).join(' · '));
  return ask('common:title.tips', [news, '', ...lines].join('\n').trim(), {
    confirm: 'common:actions.submitAnyway',
  });
};

/**
 * `carryOut` for new records that must not be created twice by accident, such as transfers. A submission without an
 * answer is looked up among the newest records, at once and before the next one of its kind. If it arrived, or may
 * have, the user decides whether to send the new one as well. Yields the answer, or the record if only the answer
 * was lost.
 */
export const makeOnce = async <Item extends object, Data>(
  submission: Submission<Item, Data>,
): Promise<ApiResult<Data | Item>> => {
  const { kind, record, isWanted } = submission;
  const summary = submission.summary.map(textOf).filter(Boolean);
  const isSameLogin = holdLogin();

  const readNewest = async (): Promise<readonly Item[] | undefined> => {
    const [failure, listed] = await submission.list(QUIET);
    if (failure) return undefined;
    const items = listed && 'records' in listed ? listed.records : (listed as readonly Item[]);
    return (items ?? []).filter(Boolean);
  };

  const earlier = attemptsOf(kind);
  const newest = earlier.length > 0 ? await readNewest() : [];
  const open = earlier.filter(
    attempt =>
      !newest ||
      inFlight.has(attempt.id) ||
      !reachesBackTo(newest, attempt) ||
      findRecord(newest, attempt).mayExist,
  );
  const arrived = open.filter(attempt => newest && findRecord(newest, attempt).record);
  const notSubmitted: ApiResult<never> = [
    { message: CANCELLED, msg: i18n.text('common:error.notSubmitted') },
    undefined,
  ];
  // keep earlier attempts until the user has been asked about them
  if (!isWanted() || !isSameLogin()) return notSubmitted;
  const isAgreed = open.length === 0 || (await wantsAnother(open, open.length === arrived.length));
  if (!isSameLogin()) return notSubmitted;
  const now = request.now();
  const lost = earlier.filter(
    attempt => attempt.since < now - LATEST_ARRIVAL_MS && !open.includes(attempt),
  );
  const settled = [...lost, ...(isAgreed ? open : arrived)];
  forgetAttempts(settled.filter(({ id }) => !inFlight.has(id)));
  if (!isAgreed || !isWanted()) return notSubmitted;

  const content = JSON.stringify([kind, record]);
  const fresh: Attempt = {
    userId: useUserInfo.getState().user?.id ?? '',
    kind,
    id: generateUUID(),
    // later than the record of the last identical submission, which must not be mistaken for this one
    since: Math.max(now, (lastSuccess.get(content) ?? 0) + CLOCK_TOLERANCE_MS + 1),
    summary,
    record,
  };
  const isRetried = (known: Attempt) =>
    !inFlight.has(known.id) && contentOf(known) === contentOf(fresh);
  const attempt = attemptsOf(kind).find(isRetried) ?? fresh;
  rememberAttempt(attempt);
  inFlight.add(attempt.id);
  const outcome = await carryOut(
    quiet => submission.send(quiet, attempt),
    async () => {
      const records = isSameLogin() && (await readNewest());
      return records && findRecord(records, attempt).record;
    },
    submission.showsFailure,
  );
  inFlight.delete(attempt.id);
  const [failure] = outcome;
  if (!failure) {
    lastSuccess.set(content, request.now());
    attemptsOf(kind)
      .filter(other => other.id !== attempt.id && other.since <= now && matches(record, other))
      .forEach(other => rememberAttempt({ ...other, lookalikes: (other.lookalikes ?? 0) + 1 }));
  }
  // if a retry is rejected, the first attempt may still have succeeded
  if (!failure || (attempt === fresh && !isUnanswered(failure))) forgetAttempts([attempt]);
  return outcome;
};
