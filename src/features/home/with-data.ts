import type { ApiResult } from '@/core/request/result';

/** Treats an empty response as an error, so that `useRequest` keeps the data loaded before. */
export const withData =
  <Data>(call: () => Promise<ApiResult<Data>>) =>
  async (): Promise<ApiResult<Data>> => {
    const answer = await call();
    return answer[0] || answer[1] ? answer : [{ msg: '' }, undefined];
  };
