import { path } from '@/core/request/path';
import { request } from '@/core/request/request';
import { wholeResult, type ApiResponse } from '@/core/request/result';

/** Lets the browser log in whose code was scanned. The server wants the access token in the address. */
export const scanCodeConfirmLogin = (code: string, token: string) =>
  wholeResult(
    request.get<unknown, ApiResponse | true>(
      path`/system/auth/validateUser?code=${code}&token=${token}`,
      undefined,
      { ignoreError: true },
    ),
  );
