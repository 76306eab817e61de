import type { HelpTool } from '@/core/navigation/routes';
import type { Quiet } from '@/core/request/carry-out';
import type { PageQuery, PageResult } from '@/core/request/pages';
import { path } from '@/core/request/path';
import { request } from '@/core/request/request';
import { result, wholeResult, type ApiResponse } from '@/core/request/result';

/**
 * Confirms the login of the browser that shows the scanned code. The server expects the access token in the
 * URL.
 */
export const scanCodeConfirmLogin = (code: string, token: string) =>
  wholeResult(
    request.get<unknown, ApiResponse | true>(
      path`/system/auth/validateUser?code=${code}&token=${token}`,
      undefined,
      { ignoreError: true, ifUnanswered: 'tryAgain' },
    ),
  );

// ─── Feedback

export type FeedbackSubmission = {
  feedbackType: number;
  content: string;
  /** Comma-separated paths of the attachments in the file service. */
  images: string;
  contact: string;
  phoneModel: string;
  systemVersion: string;
  appVersion: string;
  networkStatus: string;
};

export type FeedbackRecord = {
  id: string;
  /** Number shown to the user. */
  feedbackNo: string;
  feedbackTypeDesc: string;
  content: string;
  images?: string | null;
  /** 1: pending, 2 and 3: completed. */
  status: number;
  /** Reply of the support team. */
  remark?: string | null;
  createTime: string;
  updateTime: string;
};

/** Returns the number of the new feedback. */
export const feedbackSubmit = (submission: FeedbackSubmission, quiet?: Quiet) =>
  result(request.post<string>('/api/feedback/submit', submission, { expects: Boolean, ...quiet }));

export const getFeedbackList = (query: PageQuery & { userId: string }) =>
  result(request.post<PageResult<FeedbackRecord>>('/api/feedback/page', query));

export const getFeedbackDetail = (id: string) =>
  result(
    request.get<FeedbackRecord>(path`/api/feedback/detail/${id}`, undefined, { expects: Boolean }),
  );

// ─── Help

/** Category of the help centre. */
export type HelpBigTag = {
  id: number;
  name: string;
  /** 1 if visible. */
  status: number;
  frontUtilList?: HelpTool[] | null;
  /** Highlighted questions. */
  contentList?: { id: number; title: string }[] | null;
};

export type HelpArticle = {
  id: number;
  title: string;
  /** HTML. Each `h5` with an `id` starts a section. */
  content?: string | null;
  /** Separated by "," or "，". */
  tagName?: string | null;
  createTime?: string | null;
  updateTime?: string | null;
  viewCount?: number | null;
  likeCount?: number | null;
  isLiked?: boolean | null;
  bigTagId?: number | null;
};

/** The help centre has its own names for the paging parameters. */
type HelpPageQuery = { pageNum: number; pageSize: number };

type HelpPage = { records: HelpArticle[] };

export const getHelpBigTagList = () =>
  result(
    request.get<HelpBigTag[] | null>('/help/big-tag/list', undefined, {
      expects: data => Array.isArray(data ?? []),
    }),
  );

export const getHelpBigTagArticles = (query: HelpPageQuery & { bigTagId: string | number }) =>
  result(request.post<HelpPage | null>('/help/big-tag/articles', query));

export const searchHelpArticles = (query: HelpPageQuery & { keyword: string }) =>
  result(request.post<HelpPage | null>('/help/article/search', query));

export const getTopLikedHelpArticles = (query: HelpPageQuery) =>
  result(request.post<HelpPage | null>('/help/article/top-likes', query));

export const getHelpArticleDetail = (id: string | number) =>
  result(request.get<HelpArticle | null>(path`/help/article/${id}`));

/** Rates an article: 1 for helpful, 0 for not helpful. */
export const setHelpArticleLike = (articleId: number, status: 0 | 1) =>
  result(
    request.post<{ liked: boolean; likeCount: number }>(
      '/help/article/like',
      { articleId, status },
      { expects: Boolean },
    ),
  );

// ─── WeChat notifications

/** QR code that binds a WeChat account until it expires. */
export type ServiceAccountCode = { qrImageUrl: string; expireSeconds: number; sceneId: string };

/** 1 if notifications are enabled. */
export const getWechatServiceAccountStatus = (quiet?: Quiet) =>
  result(request.get<number | null>('/system/wechat/serviceAccount/status', undefined, quiet));

export const wechatServiceAccountQrcode = () =>
  result(
    request.post<ServiceAccountCode>('/system/wechat/serviceAccount/qrcode', undefined, {
      expects: Boolean,
    }),
  );

/** "SUCCESS", "ALREADY_BOUND" or "EXPIRED"; any other value means that the code has not been scanned yet. */
export const wechatServiceAccountQrcodeStatus = (sceneId: string) =>
  result(request.get<string | null>(path`/system/wechat/serviceAccount/qrcode/status/${sceneId}`));

export const wechatServiceAccountUnbind = (quiet: Quiet) =>
  result(
    request.post<boolean>('/system/wechat/serviceAccount/unbind', undefined, {
      expects: Boolean,
      ...quiet,
    }),
  );
