/** The body of every answer of the platform server. */
export type ApiResponse<Data = unknown> = { code: number; msg: string; data: Data };

/** Why a call failed: the server's envelope, or the failure of the transport, which has a `message` only. */
export type RequestFailure = { code?: number; msg?: string; data?: unknown; message?: string };

export type ApiResult<Data = unknown> = [null, Data] | [RequestFailure, undefined];

/** Code of every failure with which the server refuses the login itself. */
export const LOGIN_ENDED = 401;

export const CANCELLED = '已取消验证';

/** The user left the question for a one-time code, and knows it. */
export const isCancelled = ({ message }: RequestFailure) => message === CANCELLED;

/** Nobody knows whether the call was carried out: no answer came, or none of the server's own. */
export const isUnanswered = (failure: RequestFailure) =>
  failure.code === undefined && !isCancelled(failure);

/** Turns what is thrown into an error. */
export const settle = async <Data>(
  call: () => Promise<ApiResult<Data>>,
): Promise<ApiResult<Data>> => {
  try {
    return await call();
  } catch (reason) {
    return [(reason ?? {}) as RequestFailure, undefined];
  }
};

/** Turns a pending answer into its data or an error; it never throws. */
export const result = <Data>(pending: Promise<ApiResponse<Data>>) =>
  settle<Data>(async () => [null, (await pending).data]);

/** The same for the few endpoints that answer without an envelope, or with a value beside `data`. */
export const wholeResult = <Body>(pending: Promise<Body>) =>
  settle<Body>(async () => [null, await pending]);
