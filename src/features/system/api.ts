import type { HelpTool } from '@/core/navigation/routes';
import type { Quiet } from '@/core/request/carry-out';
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
export const feedbackSubmit = (submission: FeedbackSubmission, quiet?: Quiet) =>
  result(request.post<string>('/api/feedback/submit', submission, { expects: Boolean, ...quiet }));

export const getFeedbackList = (query: PageQuery & { userId: string }, quiet?: Quiet) =>
  result(request.post<PageResult<FeedbackRecord>>('/api/feedback/page', query, quiet));

export const getFeedbackDetail = (id: string) =>
  result(
    request.get<FeedbackRecord>(path`/api/feedback/detail/${id}`, undefined, { expects: Boolean }),
  );

// ─── Help

/** A category of the help centre. */
export type HelpBigTag = {
  id: number;
  name: string;
  /** 1: shown. */
  status: number;
  frontUtilList?: HelpTool[] | null;
  /** Questions that stand out. */
  contentList?: { id: number; title: string }[] | null;
};

export type HelpArticle = {
  id: number;
  title: string;
  /** HTML. An `h5` with an `id` begins a section. */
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

/** The help centre names its paging differently. */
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

/** 1: it helped. */
export const setHelpArticleLike = (articleId: number, status: 0 | 1) =>
  result(
    request.post<{ liked: boolean; likeCount: number }>(
      '/help/article/like',
      { articleId, status },
      { expects: Boolean },
    ),
  );

// ─── Notifications by WeChat

/** A code that binds a WeChat account, so long as it is valid. */
export type ServiceAccountCode = { qrImageUrl: string; expireSeconds: number; sceneId: string };

/** 1: on. */
export const getWechatServiceAccountStatus = () =>
  result(request.get<number | null>('/system/wechat/serviceAccount/status'));

export const wechatServiceAccountQrcode = () =>
  result(
    request.post<ServiceAccountCode>('/system/wechat/serviceAccount/qrcode', undefined, {
      expects: Boolean,
    }),
  );

/** "SUCCESS", "ALREADY_BOUND", "EXPIRED", or something else while nobody has scanned the code. */
export const wechatServiceAccountQrcodeStatus = (sceneId: string) =>
  result(request.get<string | null>(path`/system/wechat/serviceAccount/qrcode/status/${sceneId}`));

export const wechatServiceAccountUnbind = () =>
  result(
    request.post<boolean>('/system/wechat/serviceAccount/unbind', undefined, { expects: Boolean }),
  );
