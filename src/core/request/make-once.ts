import { generateUUID } from '@/core/formats/uuid';
import { ask } from '@/core/overlays/ask';
import {
  attemptsOf,
  forgetAttempts,
  rememberAttempt,
  updateAttempt,
  type Attempt,
} from '@/core/stores/attempts';
import { createLoginCheck, useUserInfo } from '@/core/stores/session';
import { i18n } from '@/localisation/i18n';
import { CLOCK_TOLERANCE_MS, findRecord, matches, stateOf, textOf } from './attempt-records';
import { carryOut, QUIET, type Quiet } from './carry-out';
import { request } from './request';
import { CANCELLED, mayHaveSucceeded, type ApiResult } from './result';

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
  /** Whether the server creates only one record for all requests with the attempt's id. */
  isIdempotent?: boolean;
  /** Whether `list` also has other kinds of records, which may look the same: a match may be one of them. */
  isMixedList?: boolean;
  /** Set it to false if the screen shows errors itself. */
  showsFailure?: boolean;
};

/** An overloaded platform may still create a record this long after the connection was lost. */
const LATEST_ARRIVAL_MS = 10 * 60_000;

/** Ids of attempts whose request is still running. */
const inFlight = new Set<string>();
/** Server time of the last success, by kind and record. */
const lastSuccess = new Map<string, number>();

/** Longest part of an article or comment shown in a question. */
const EXCERPT_LENGTH = 80;

const excerptOf = (text: string) =>
  text.length > EXCERPT_LENGTH ? `${text.slice(0, EXCERPT_LENGTH)}…` : text;

/** Lists earlier attempts that succeeded, or may have. Resolves to true if the user still wants to submit the new one. */
const wantsAnother = (earlier: readonly Attempt[], haveArrived: boolean) => {
  const news = i18n.text(
    `common:error.${haveArrived ? 'earlierSucceeded' : 'earlierMayHaveSucceeded'}`,
  );
  const lines = earlier.map(({ summary }) => summary.map(excerptOf).join(' · '));
  request.hideError();
  return ask('common:title.tips', [news, '', ...lines].join('\n').trim(), {
    confirm: 'common:actions.submitAnyway',
  });
};

type Read<Item> = () => Promise<readonly Item[] | undefined>;

type Content = Pick<Attempt, 'summary' | 'record'>;

const isSame = (one: Content, other: Content) =>
  JSON.stringify([one.summary, one.record]) === JSON.stringify([other.summary, other.record]);

/**
 * Looks up earlier attempts, and asks the user about those that succeeded, or may have. Resolves to false if the new
 * submission must not be sent.
 */
const settleEarlier = async <Item extends object>(
  { kind, isWanted, isIdempotent, isMixedList }: Submission<Item, unknown>,
  content: Content,
  readNewest: Read<Item>,
) => {
  const isSameLogin = createLoginCheck();
  const earlier = attemptsOf(kind);
  const newest = earlier.length > 0 ? await readNewest() : [];
  const states = new Map(earlier.map(attempt => [attempt, stateOf(attempt, newest)]));
  const isRunning = ({ id }: Attempt) => inFlight.has(id);
  const mayArrive = (attempt: Attempt) =>
    request.now() < (attempt.pendingUntil ?? 0) && !(isIdempotent && isSame(attempt, content));
  const open = earlier.filter(
    attempt => isRunning(attempt) || mayArrive(attempt) || states.get(attempt) !== 'missing',
  );
  const arrived = open.filter(attempt => !isMixedList && states.get(attempt) === 'arrived');
  // earlier attempts are kept until the user has read about them
  if (!isWanted() || !isSameLogin()) return false;
  const isAgreed = open.length === 0 || (await wantsAnother(open, arrived.length === open.length));
  if (!isSameLogin()) return false;

  const earliest = request.now() - LATEST_ARRIVAL_MS;
  const lost = earlier.filter(attempt => !open.includes(attempt) && attempt.since < earliest);
  const settled = [...lost, ...(isAgreed ? open : arrived)];
  forgetAttempts(settled.filter(attempt => !isRunning(attempt)));
  return isAgreed && isWanted();
};

/** The unanswered attempt that the user repeats unchanged, or a new one. */
const startAttempt = (kind: string, content: Content) => {
  const retried = attemptsOf(kind).find(known => !inFlight.has(known.id) && isSame(known, content));
  if (retried) return { attempt: retried, isRetry: true };
  const previous = lastSuccess.get(JSON.stringify([kind, content.record])) ?? 0;
  const attempt: Attempt = {
    userId: useUserInfo.getState().user?.id ?? '',
    kind,
    id: generateUUID(),
    // later than the last identical record, which must not be mistaken for the new one
    since: Math.max(request.now(), previous + CLOCK_TOLERANCE_MS + 1),
    ...content,
  };
  rememberAttempt(attempt);
  return { attempt, isRetry: false };
};

/** Keeps the record of a success from being mistaken for that of another submission. */
const registerSuccess = ({ userId, id, kind, record }: Attempt, sentAt: number) => {
  lastSuccess.set(JSON.stringify([kind, record]), request.now());
  attemptsOf(kind)
    .filter(other => other.userId === userId && other.id !== id)
    .filter(other => other.since <= sentAt && matches(record, other))
    .forEach(other => updateAttempt(other.id, { lookalikes: (other.lookalikes ?? 0) + 1 }));
};

/**
 * `carryOut` for new records that must not be created twice by accident, such as transfers. If a submission gets no
 * response, its record is looked up among the newest ones: immediately, and again before the next submission of that
 * kind. If it succeeded, or may have, the user decides whether to send the new one as well. Resolves to the response,
 * or to the record if only the response was lost.
 */
export const makeOnce = async <Item extends object, Data>(
  submission: Submission<Item, Data>,
): Promise<ApiResult<Data | Item>> => {
  const { kind, record } = submission;
  const content = { summary: submission.summary.map(textOf).filter(Boolean), record };
  const isSameLogin = createLoginCheck();
  const readNewest: Read<Item> = async () => {
    const [failure, listed] = await submission.list(QUIET);
    if (failure) return undefined;
    const items = listed && 'records' in listed ? listed.records : (listed as readonly Item[]);
    return (items ?? []).filter(Boolean);
  };

  if (!(await settleEarlier(submission, content, readNewest))) {
    return [{ message: CANCELLED, msg: i18n.text('common:error.notSubmitted') }, undefined];
  }

  const { attempt, isRetry } = startAttempt(kind, content);
  const sentAt = request.now();
  // stays like this if the app is closed during the request
  updateAttempt(attempt.id, { pendingUntil: sentAt + LATEST_ARRIVAL_MS });
  inFlight.add(attempt.id);
  const outcome = await carryOut(
    quiet => submission.send(quiet, attempt),
    async () => {
      const newest = isSameLogin() && (await readNewest());
      return newest && findRecord(newest, attempt).record;
    },
    submission.showsFailure,
  );
  inFlight.delete(attempt.id);

  const [failure] = outcome;
  if (!failure) registerSuccess(attempt, sentAt);
  // if a retry is refused, the first try may still have succeeded
  if (!failure || (!isRetry && !mayHaveSucceeded(failure))) forgetAttempts([attempt]);
  else if (!failure.hasTimedOut) {
    updateAttempt(attempt.id, { pendingUntil: attempt.pendingUntil });
  }
  return outcome;
};
