import type { ApiResult } from './result';

const running = new Map<string, Promise<ApiResult<unknown>>>();

/**
 * Shares the running call for a record among all who ask for it at the same moment. Without `join` a new
 * call begins, as after a change, and whoever asks later joins that one.
 */
export const joinRunning = <Data>(
  record: string,
  call: () => Promise<ApiResult<Data>>,
  join = true,
): Promise<ApiResult<Data>> => {
  const present = running.get(record) as Promise<ApiResult<Data>> | undefined;
  if (join && present) return present;
  const started = call().finally(() => {
    if (running.get(record) === started) running.delete(record);
  });
  running.set(record, started);
  return started;
};

/** Another login asks again. */
export const forgetRunning = () => running.clear();
