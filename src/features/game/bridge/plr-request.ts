import axios from 'axios';
import { PLR_BASE_URL } from '@/core/environments';
import { REFUSED_PATH } from '@/core/request/path';
import type { ApiResponse, ApiResult, RequestFailure } from '@/core/request/result';
import { useUserInfo } from '@/core/stores/session';
import type { Fields } from './game-page-api';

const TIMEOUT_MS = 15_000;

/** Headers set from fields of the page message. */
const PAGE_HEADERS = {
  apiKey: 'apiKey',
  apiSecret: 'apiSecret',
  projectId: 'projectId',
  xUserId: 'x-user-id',
} as const;

export const getPlrHeaders = (message: Fields) => ({
  'Content-Type': 'application/json',
  ...Object.fromEntries(
    Object.entries(PAGE_HEADERS)
      .filter(([field]) => message[field] !== undefined && message[field] !== null)
      .map(([field, header]) => [header, String(message[field])]),
  ),
});

export const bearer = () => `Bearer ${useUserInfo.getState().token}`;

type Call = {
  method: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  path: string;
  body?: Fields;
  query?: Fields;
};

/**
 * Sends a request to the game server. Unlike the platform server, it has no TOTP step, never logs the user
 * out and shows no errors: every failure is returned to the page.
 */
export const plrRequest = async (call: Call, message: Fields): Promise<ApiResult<ApiResponse>> => {
  try {
    if (call.path.includes(REFUSED_PATH)) throw new Error('A path parameter is missing.');
    const { data } = await axios.request<ApiResponse>({
      method: call.method,
      baseURL: PLR_BASE_URL,
      url: call.path,
      allowAbsoluteUrls: false,
      data: call.body,
      params: call.query,
      timeout: TIMEOUT_MS,
      headers: {
        ...getPlrHeaders(message),
        // last, so that the page cannot override them
        ...(useUserInfo.getState().token && { Authorization: bearer() }),
        'X-Platform': 'varnel',
      },
    });
    return [null, data];
  } catch (failure) {
    return [{ message: String(failure) } satisfies RequestFailure, undefined];
  }
};
