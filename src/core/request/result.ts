/** Response body of the platform server. */
export type ApiResponse<Data = unknown> = { code: number; msg: string; data: Data };

/** Error of a request: the server's response body, or a network error, which only has a `message`. */
export type RequestFailure = {
  code?: number;
  msg?: string;
  data?: unknown;
  message?: string;
  /** Set if the phone had no network, so that the request can't have left it. */
  isUnsent?: true;
  /** Set if a successful response lacks the expected data. The change may have been made all the same. */
  lacksData?: true;
};

/** `code` of successful responses. */
export const SUCCESS = 200;

export type ApiResult<Data = unknown> = [null, Data] | [RequestFailure, undefined];

/** Error code of requests whose login has expired or was rejected. */
export const LOGIN_ENDED = 401;

export const CANCELLED = '已取消验证';

/** Error message of submissions that were not sent, because the user decided against it. */
export const DECLINED = '未提交';

/** Whether the user cancelled the request, for example in the TOTP popup. */
export const isCancelled = ({ message }: RequestFailure) =>
  message === CANCELLED || message === DECLINED;

/** Whether the outcome is unknown, because the response was lost or came from a gateway. */
export const isUnanswered = (failure: RequestFailure) =>
  failure.code === undefined && !isCancelled(failure);

/** Whether only the records can show if the server has made the change. */
export const mayHaveSucceeded = (failure: RequestFailure) =>
  (isUnanswered(failure) && !failure.isUnsent) || failure.lacksData === true;

/** Converts a rejected call to an error result. */
export const settle = async <Data>(
  call: () => Promise<ApiResult<Data>>,
): Promise<ApiResult<Data>> => {
  try {
    return await call();
  } catch (reason) {
    return [(reason ?? {}) as RequestFailure, undefined];
  }
};

/** Converts a request to a result with its `data` or an error. Never rejects. */
export const result = <Data>(pending: Promise<ApiResponse<Data>>) =>
  settle<Data>(async () => [null, (await pending).data]);

/** Like `result`, but with the whole response body, for endpoints with values outside of `data`. */
export const wholeResult = <Body>(pending: Promise<Body>) =>
  settle<Body>(async () => [null, await pending]);
