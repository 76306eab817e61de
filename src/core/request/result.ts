/** The body of every answer of the platform server. */
export type ApiResponse<Data = unknown> = { code: number; msg: string; data: Data };

/** Why a call failed: the server's envelope, or the failure of the transport, which has a `message` only. */
export type RequestFailure = { code?: number; msg?: string; data?: unknown; message?: string };

export type ApiResult<Body = ApiResponse> = [null, Body] | [RequestFailure, undefined];

/** Turns a pending call into a pair; it never throws. */
export const result = async <Body>(pending: Promise<Body>): Promise<ApiResult<Body>> => {
  try {
    return [null, await pending];
  } catch (reason) {
    return [(reason ?? {}) as RequestFailure, undefined];
  }
};
