import { ask } from '@/core/overlays/ask';
import {
  createAttempt,
  forgetAttempt,
  rememberAttempt,
  settleEarlier,
  unclearBefore,
  type Attempt,
} from '@/core/stores/attempts';
import { createLoginCheck } from '@/core/stores/session';
import { i18n } from '@/localisation/i18n';
import { QUIET, type Quiet } from './carry-out';
import { request } from './request';
import { DECLINED, isCancelled, mayHaveSucceeded, type ApiResult } from './result';

type Submission<Data> = {
  /** Kind of record that it creates, such as "transfer". */
  kind: string;
  /**
   * What the user has chosen, as the screen shows it. Two submissions with the same summary count as the same, so leave
   * out values that follow from a current price. Empty parts are ignored.
   */
  summary: readonly (string | number | null | undefined)[];
  /** Returns false once the user has cancelled or left. Checked right before sending. */
  isWanted: () => boolean;
  send: (quiet: Quiet) => Promise<ApiResult<Data>>;
  /** Set it if the new record is invisible until it is reviewed, so that the user can't check whether it exists. */
  isReviewed?: boolean;
  /** Set it to false if the screen shows errors itself. */
  showsFailure?: boolean;
};

/** Shortens long texts, such as remarks, so that both submissions fit on small screens. */
const excerptOf = (text: string) => text.replace(/\s+/g, ' ').replace(/^(.{30}).+/u, '$1…');

const lineOf = (label: 'earlierSubmission' | 'newSubmission', { summary }: Attempt) =>
  summary.length > 0
    ? `${i18n.text(`common:terminology.${label}`)}${summary.map(excerptOf).join(' · ')}`
    : '';

/** Resolves to true if the user wants to submit the next one although the earlier ones may have succeeded. */
const wantsAnother = (earlier: readonly Attempt[], next: Attempt, isReviewed: boolean) => {
  const lines = [
    i18n.text(`common:error.earlierMay${isReviewed ? 'AwaitReview' : 'HaveSucceeded'}`),
    '',
    ...earlier.map(attempt => lineOf('earlierSubmission', attempt)),
    lineOf('newSubmission', next),
  ];
  request.hideError();
  return ask('common:title.tips', lines.join('\n').trim(), {
    confirm: 'common:actions.submitAnyway',
  });
};

/**
 * Sends a request that creates a new record, such as a transfer, which must not happen twice by accident. If the
 * response is lost, the error message tells the user to check their records, and they are asked before the next
 * submission of that kind is sent. Their consent to a different one does not cover a repetition of the unanswered one.
 *
 * The new record is never searched for, since a similar one may belong to another submission.
 */
export const makeOnce = async <Data>(submission: Submission<Data>): Promise<ApiResult<Data>> => {
  const { kind, send, isReviewed = false, showsFailure = true } = submission;
  const isSameLogin = createLoginCheck();
  const isWanted = () => submission.isWanted() && isSameLogin();

  const attempt = createAttempt(kind, submission.summary);
  const earlier = unclearBefore(attempt);
  const isAgreed =
    isWanted() && (earlier.length === 0 || (await wantsAnother(earlier, attempt, isReviewed)));
  // the end of a login also closes the question, perhaps unread
  if (!isAgreed || !isWanted()) {
    return [{ message: DECLINED, msg: i18n.text('common:error.notSubmitted') }, undefined];
  }

  // before the response, as the phone may close the app meanwhile
  rememberAttempt(attempt);
  const outcome = await send({
    ...QUIET,
    ifUnanswered: isReviewed ? 'awaitReview' : 'checkRecords',
    isWanted,
    onHold: isOnHold => (isOnHold ? forgetAttempt(attempt) : rememberAttempt(attempt)),
  });
  const [failure] = outcome;
  if (failure && mayHaveSucceeded(failure)) rememberAttempt(attempt);
  else forgetAttempt(attempt);
  // if nothing was sent, for example because the user has closed the TOTP popup, they are asked again next time
  const isUnsent = failure && (failure.isUnsent || isCancelled(failure));
  if (!isUnsent) settleEarlier(earlier, attempt);
  if (failure && showsFailure) request.showFailure(failure);
  return outcome;
};
