import { request, type RequestOptions } from './request';
import type { ApiResult, RequestFailure } from './result';

/** Hand it on to the request: the user is told of a failure only when it is certain. */
export type Quiet = Pick<RequestOptions, 'ignoreError' | 'ignoreExpiry' | 'findsOut'>;

/** How the platform answers for a record that is no longer there: with nothing, or that it knows none. */
const GONE: readonly unknown[] = [200, 404];

/** For what deletes: whether the record that was asked for is gone. */
export const isGone = ([failure]: ApiResult<unknown>) => GONE.includes(failure?.code);

export const QUIET: Quiet = { ignoreError: true };

/**
 * For whatever moves money, votes, cancels or hands something in. A call that failed may have been carried
 * out all the same, when only its answer was lost. So before the user is told of a failure, and may try
 * again, the platform is asked once how things stand: `hasHappened` is true when they are as wished. The
 * outcome is then a success, without the data of the lost answer.
 *
 *     const [error] = await carryOut(
 *       quiet => cancelOrder(id, quiet),
 *       async quiet => (await getOrderDetail(id, quiet))[1]?.status === CANCELLED,
 *     );
 */
export const carryOut = async <Data>(
  act: (quiet: Quiet) => Promise<ApiResult<Data>>,
  hasHappened: (quiet: Quiet, failure: RequestFailure) => Promise<boolean>,
): Promise<ApiResult<Data | undefined>> => {
  const outcome = await act({ ...QUIET, findsOut: true });
  const [failure] = outcome;
  if (!failure) return outcome;
  if (await hasHappened(QUIET, failure)) return [null, undefined];
  request.tellFailure(failure);
  return outcome;
};
