import { createPageCheck } from '@/core/navigation/ref';
import { request, type RequestOptions } from './request';
import { mayHaveSucceeded, SUCCESS, type ApiResult } from './result';

/** Options that must be passed on to the request, so that no error is shown before the outcome is known. */
export type Quiet = Pick<
  RequestOptions,
  'ignoreError' | 'ignoreExpiry' | 'ifUnanswered' | 'isWanted' | 'onHold' | 'timeout'
>;

/** Error codes for a deleted record: the server returns either no data or "not found". */
const GONE: readonly unknown[] = [SUCCESS, 404];

/** Whether a request for a record shows that it was deleted. */
export const isGone = ([failure]: ApiResult<unknown>) => GONE.includes(failure?.code);

export const QUIET: Quiet = { ignoreError: true };

/** For looking up an outcome, while the user is waiting for it. */
const LOOK_UP: Quiet = { ...QUIET, timeout: 5000 };

/**
 * Sends a request that votes, cancels, accepts or changes something. Any response is final, including an error. If
 * the response is lost, `lookUp` checks the current state on the server: if it is as requested, the request counts as
 * successful. Otherwise the error message tells the user to check before trying again. If no look-up is certain, as
 * for a new transfer, use `makeOnce`.
 *
 *     const [error] = await carryOut(
 *       quiet => cancelOrder(id, quiet),
 *       async quiet => (await getOrderDetail(id, quiet))[1]?.status === CANCELLED,
 *     );
 */
export const carryOut = async <Data, Found = true>(
  act: (quiet: Quiet) => Promise<ApiResult<Data>>,
  lookUp: (quiet: Quiet) => Promise<Found | false | undefined>,
  /** Set it to false if the screen shows errors itself. */
  showsFailure = true,
): Promise<ApiResult<Data | Found>> => {
  const isWanted = createPageCheck();
  const outcome = await act({ ...QUIET, ifUnanswered: 'checkRecords', isWanted });
  const [failure] = outcome;
  if (!failure) return outcome;
  // without a usable answer, the outcome stays uncertain
  const found = mayHaveSucceeded(failure) && (await lookUp(LOOK_UP).catch(() => undefined));
  if (found) return [null, found];
  if (showsFailure) request.showFailure(failure);
  return outcome;
};
