import type { ApiResult } from '@/core/request/result';

/** An answer that brings nothing counts as none: what was read before stays. */
export const withData =
  <Data>(call: () => Promise<ApiResult<Data>>) =>
  async (): Promise<ApiResult<Data>> => {
    const answer = await call();
    return answer[0] || answer[1] ? answer : [{ msg: '' }, undefined];
  };
