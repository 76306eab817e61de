import type { PageQuery, PageResult } from '@/core/request/pages';
import { path } from '@/core/request/path';
import { request } from '@/core/request/request';
import { result, wholeResult, type ApiResponse } from '@/core/request/result';

/** Lets the browser log in whose code was scanned. The server wants the access token in the address. */
export const scanCodeConfirmLogin = (code: string, token: string) =>
  wholeResult(
    request.get<unknown, ApiResponse | true>(
      path`/system/auth/validateUser?code=${code}&token=${token}`,
      undefined,
      { ignoreError: true },
    ),
  );

// ─── Feedback

export type FeedbackSubmission = {
  feedbackType: number;
  content: string;
  /** Stored paths of the attachments, joined by ",". */
  images: string;
  contact: string;
  phoneModel: string;
  systemVersion: string;
  appVersion: string;
  networkStatus: string;
};

export type FeedbackRecord = {
  id: string;
  /** The number that the user is shown. */
  feedbackNo: string;
  feedbackTypeDesc: string;
  content: string;
  images?: string | null;
  /** 1 pending, 2 and 3 completed. */
  status: number;
  /** The platform's answer. */
  remark?: string | null;
  createTime: string;
  updateTime: string;
};

/** Answers with the number of the new feedback. */
export const feedbackSubmit = (submission: FeedbackSubmission) =>
  result(request.post<string>('/api/feedback/submit', submission, { expects: Boolean }));

export const getFeedbackList = (query: PageQuery & { userId: string }) =>
  result(request.post<PageResult<FeedbackRecord>>('/api/feedback/page', query));

export const getFeedbackDetail = (id: string) =>
  result(
    request.get<FeedbackRecord>(path`/api/feedback/detail/${id}`, undefined, { expects: Boolean }),
  );
