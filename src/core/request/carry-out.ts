import { request, type RequestOptions } from './request';
import { mayHaveSucceeded, SUCCESS, type ApiResult } from './result';

/** Options that must be passed on to the request, so that no error is shown before the outcome is known. */
export type Quiet = Pick<
  RequestOptions,
  'ignoreError' | 'ignoreExpiry' | 'ifUnanswered' | 'timeout'
>;

/** Error codes for a deleted record: the server returns either no data or "not found". */
const GONE: readonly unknown[] = [SUCCESS, 404];

/** Whether a request for a record shows that it was deleted. */
export const isGone = ([failure]: ApiResult<unknown>) => GONE.includes(failure?.code);

export const QUIET: Quiet = { ignoreError: true };

/** For looking up an outcome, while the user is waiting for it. */
export const LOOK_UP: Quiet = { ...QUIET, timeout: 5000 };

/**
 * Sends a request that votes, cancels, accepts or changes something. Any response is final, including an error. If
 * the response is lost, `lookUp` checks the current state on the server: if it is as requested, the request counts as
 * successful. Otherwise the error message tells the user to check before trying again. For new records use `makeOnce`.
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
  const outcome = await act({ ...QUIET, ifUnanswered: 'checkRecords' });
  const [failure] = outcome;
  if (!failure) return outcome;
  const found = mayHaveSucceeded(failure) && (await lookUp(LOOK_UP));
  if (found) return [null, found];
  if (showsFailure) request.showFailure(failure);
  return outcome;
};
