import axios from 'axios';
import { PLR_BASE_URL } from '@/core/environments';
import { REFUSED_PATH } from '@/core/request/path';
import type { ApiResponse, ApiResult, RequestFailure } from '@/core/request/result';
import { useUserInfo } from '@/core/stores/session';
import type { Fields } from './game-page-api';

const TIMEOUT_MS = 15_000;

/** Headers that the page of a game fills, by the field of its message. */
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

/** The login, as the game server wants it. */
export const bearer = () => `Bearer ${useUserInfo.getState().token}`;

type Call = {
  method: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  path: string;
  body?: Fields;
  query?: Fields;
};

/**
 * Asks the game server, in the name of the page. Unlike the platform's own server it knows no TOTP, ends no login
 * and tells the user nothing: whatever fails, the page learns it.
 */
export const plrRequest = async (call: Call, message: Fields): Promise<ApiResult<ApiResponse>> => {
  try {
    if (call.path.includes(REFUSED_PATH)) throw new Error('A value of the path is missing.');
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
        // after what the page says, so that it can replace neither
        ...(useUserInfo.getState().token && { Authorization: bearer() }),
        'X-Platform': 'varnel',
      },
    });
    return [null, data];
  } catch (failure) {
    return [{ message: String(failure) } satisfies RequestFailure, undefined];
  }
};
