import type { ApiResult } from './result';

/** Requests in flight, by key. */
const running = new Map<string, Promise<ApiResult<unknown>>>();

/**
 * Sends a request, or returns the one in flight with the same key. With `join` set to false, it always sends a new
 * one, for example after a change, which later calls then share.
 */
export const shareRequest = <Data>(
  key: string,
  call: () => Promise<ApiResult<Data>>,
  join = true,
): Promise<ApiResult<Data>> => {
  const present = running.get(key) as Promise<ApiResult<Data>> | undefined;
  if (join && present) return present;
  const started = call().finally(() => {
    if (running.get(key) === started) running.delete(key);
  });
  running.set(key, started);
  return started;
};

/** Called on login and logout, so that no user gets the response of another. */
export const forgetSharedRequests = () => running.clear();
