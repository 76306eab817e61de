import { generateUUID } from '@/core/formats/uuid';
import { ask } from '@/core/overlays/ask';
import { attemptsOf, forgetAttempts, rememberAttempt, type Attempt } from '@/core/stores/attempts';
import { createLoginCheck, useUserInfo } from '@/core/stores/session';
import { i18n } from '@/localisation/i18n';
import { CLOCK_TOLERANCE_MS, findRecord, textOf } from './attempt-records';
import { carryOut, LOOK_UP, type Quiet } from './carry-out';
import { request } from './request';
import { DECLINED, mayHaveSucceeded, type ApiResult } from './result';

type Page<Item> = { records?: readonly Item[] } | null | undefined;

type Submission<Item, Data> = Pick<Attempt, 'kind'> & {
  /** Everything that the user confirmed, as the screen shows it. Empty parts are left out. */
  summary: readonly (string | number | null | undefined)[];
  /** Fields by which the new record can be recognised. `undefined` matches any value. */
  record: Partial<Item>;
  /** Requests the newest records. Left out if the user has no such list. */
  list?: (quiet: Quiet) => Promise<ApiResult<readonly Item[] | Page<Item>>>;
  send: (quiet: Quiet, attempt: Attempt) => Promise<ApiResult<Data>>;
  /** Returns false once the user has cancelled or left. Checked right before sending. */
  isWanted: () => boolean;
  /** Whether the server creates only one record for all requests with the attempt's id, so that a retry is safe. */
  isIdempotent?: boolean;
  /** Set it to false if the screen shows errors itself. */
  showsFailure?: boolean;
};

/** Time in which an identical submission counts as a retry of an unanswered one. Later it is meant as a new record. */
const MAX_RETRY_MS = 10 * 60_000;

type Content = Pick<Attempt, 'summary' | 'record'>;

/** Longest part of a text shown in a question, so that both submissions fit on small screens. */
const EXCERPT_LENGTH = 60;

const excerptOf = (text: string) =>
  text.length > EXCERPT_LENGTH ? `${text.slice(0, EXCERPT_LENGTH)}…` : text;

const lineOf = (label: 'previousSubmission' | 'newSubmission', { summary }: Content) =>
  summary.length > 0
    ? `${i18n.text(`common:terminology.${label}`)}${summary.map(excerptOf).join(' · ')}`
    : '';

const isSame = (one: Content, other: Content) =>
  JSON.stringify([one.summary, one.record]) === JSON.stringify([other.summary, other.record]);

/** Shows earlier attempts. Resolves to true if the user wants to submit the new one as well. */
const wantsAnother = (
  earlier: readonly Attempt[],
  content: Content,
  outcome: 'earlierSucceeded' | 'earlierMayHaveSucceeded' | 'earlierUnanswered',
) => {
  const lines = [
    i18n.text(`common:error.${outcome}`),
    '',
    ...earlier.map(attempt => lineOf('previousSubmission', attempt)),
    lineOf('newSubmission', content),
  ];
  request.hideError();
  return ask('common:title.tips', lines.join('\n').trim(), {
    confirm: 'common:actions.submitAnyway',
  });
};

/** Server time of the last success. */
let lastSuccess = 0;

const createAttempt = (kind: string, content: Content): Attempt => ({
  userId: useUserInfo.getState().user?.id ?? '',
  kind,
  id: generateUUID(),
  // excludes the record of the last success, whose time may be that much later than the response
  since: Math.max(request.now(), lastSuccess + 2 * CLOCK_TOLERANCE_MS),
  ...content,
});

/**
 * `carryOut` for new records that must not be created twice by accident, such as transfers. If a submission gets no
 * response, its record is looked up. Unless it is found, the attempt is remembered, and the user is asked before the
 * next submission of that kind. Resolves to the response, or to the record if only the response was lost.
 */
export const makeOnce = async <Item extends object, Data>(
  submission: Submission<Item, Data>,
): Promise<ApiResult<Data | Item>> => {
  const { kind, record, list, isIdempotent } = submission;
  const content = { summary: submission.summary.map(textOf).filter(Boolean), record };
  const isSameLogin = createLoginCheck();
  const isWanted = () => submission.isWanted() && isSameLogin();
  const readNewest = async () => {
    const [, listed] = (await list?.(LOOK_UP)) ?? [];
    const items = Array.isArray(listed) ? listed : (listed as Page<Item>)?.records;
    return (items ?? []).filter(Boolean);
  };

  const unanswered = attemptsOf(kind);
  const newest = unanswered.length > 0 ? await readNewest() : [];
  const hasSucceeded = (attempt: Attempt) => findRecord(newest, attempt) !== undefined;
  const isRetried = (attempt: Attempt) =>
    request.now() < attempt.since + MAX_RETRY_MS &&
    isSame(attempt, content) &&
    !hasSucceeded(attempt);
  const retried = isIdempotent ? unanswered.find(isRetried) : undefined;
  const earlier = unanswered.filter(attempt => attempt !== retried);

  /** Resolves to false if the new submission must not be sent. */
  const settleEarlier = async () => {
    if (earlier.length === 0) return true;
    const haveSucceeded = earlier.every(hasSucceeded);
    const found = haveSucceeded ? 'earlierSucceeded' : 'earlierMayHaveSucceeded';
    const isAgreed = await wantsAnother(earlier, content, list ? found : 'earlierUnanswered');
    // the end of a login also closes the question, perhaps unread: ask again next time
    if (!isWanted()) return false;
    // the others are reported again before the next submission
    if (isAgreed || haveSucceeded) forgetAttempts(earlier);
    return isAgreed;
  };
  if (!isWanted() || !(await settleEarlier())) {
    return [{ message: DECLINED, msg: i18n.text('common:error.notSubmitted') }, undefined];
  }

  const attempt = retried ?? createAttempt(kind, content);
  // also remembered if the app is closed during the request
  rememberAttempt(attempt);
  const previousSuccess = lastSuccess;
  /** Otherwise, a matching record may be that of another submission. */
  const isAlone = () => earlier.length === 0 && lastSuccess === previousSuccess && isSameLogin();
  const outcome = await carryOut(
    quiet => submission.send(quiet, attempt),
    async () => (isAlone() ? findRecord(await readNewest(), attempt) : undefined),
    submission.showsFailure,
  );
  const [failure] = outcome;
  if (!failure) lastSuccess = request.now();
  // if a retry is refused, the first try may still have succeeded
  if (!failure || (!retried && !mayHaveSucceeded(failure))) forgetAttempts([attempt]);
  else rememberAttempt(attempt);
  return outcome;
};
