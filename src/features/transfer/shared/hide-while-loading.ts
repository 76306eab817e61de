import type { RequestState } from '@/core/hooks/use-request';

/**
 * Hides the old data until a reload has succeeded. For records that other users can change, so that nobody acts on a
 * stale state.
 */
export const hideWhileLoading = <Data>(request: RequestState<Data>): RequestState<Data> =>
  request.loading || request.error ? { ...request, data: undefined } : request;
