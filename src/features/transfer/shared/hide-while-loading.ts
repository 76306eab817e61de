import type { RequestState } from '@/core/hooks/use-request';

/**
 * Hides the old data during a reload. For records that other users can change, so that nobody acts on a stale
 * state. After a failed reload, the old data are visible again.
 */
export const hideWhileLoading = <Data>(request: RequestState<Data>): RequestState<Data> =>
  request.loading ? { ...request, data: undefined } : request;
