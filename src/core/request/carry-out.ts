import { request, type RequestOptions } from './request';
import { isUnanswered, type ApiResult } from './result';

/** Hand it on to the request: the user is told of a failure only when it is certain. */
export type Quiet = Pick<RequestOptions, 'ignoreError' | 'ignoreExpiry' | 'sendOnce'>;

/** How the platform answers for a record that is no longer there: with nothing, or that it knows none. */
const GONE: readonly unknown[] = [200, 404];

/** For what deletes: whether the record that was asked for is gone. */
export const isGone = ([failure]: ApiResult<unknown>) => GONE.includes(failure?.code);

export const QUIET: Quiet = { ignoreError: true };

/**
 * For calls that vote, cancel, accept or change something. Any answer is final, also a refusal. Without one the
 * platform is asked once how things stand: if they are as requested, `lookUp` yields something, and the call counts
 * as a success. Otherwise the user is told to check before trying again. For new records there is `makeOnce`.
 *
 *     const [error] = await carryOut(
 *       quiet => cancelOrder(id, quiet),
 *       async quiet => (await getOrderDetail(id, quiet))[1]?.status === CANCELLED,
 *     );
 */
export const carryOut = async <Data, Found = true>(
  act: (quiet: Quiet) => Promise<ApiResult<Data>>,
  lookUp: (quiet: Quiet) => Promise<Found | false | undefined>,
  /** False where the screen shows each failure in its own way. */
  showsFailure = true,
): Promise<ApiResult<Data | Found>> => {
  const outcome = await act({ ...QUIET, sendOnce: true });
  const [failure] = outcome;
  if (!failure) return outcome;
  const found = isUnanswered(failure) && (await lookUp(QUIET));
  if (found) return [null, found];
  if (showsFailure) request.tellFailure(failure);
  return outcome;
};
