import type { RequestState } from '@/core/hooks/use-request';

/**
 * For records that somebody else may have changed meanwhile: each reload hides the old state, so that nobody
 * acts on it. After a reload that failed it is there again.
 */
export const unseenWhileLoading = <Data>(request: RequestState<Data>): RequestState<Data> =>
  request.loading ? { ...request, data: undefined } : request;
