import type { PageQuery, PageResult } from '@/core/request/pages';
import { request } from '@/core/request/request';
import { result } from '@/core/request/result';

export type Article = {
  id: string;
  /** Its author. */
  userId: string;
  title: string;
  /** Plain text. */
  content: string;
  /** Stored paths or addresses of pictures and videos. */
  images?: readonly string[] | null;
  tags?: readonly string[] | null;
  /** The linked project; empty for none. */
  relationProjectId?: string | null;
  /** 1 everyone, 2 followers, 3 nobody. */
  commentPermission: number;
  /** 1 everyone, 2 followers, 3 the author. */
  readPermission: number;
  /** Code, icon, price in QEL and change in percent of the linked project. */
  projectCode?: string | null;
  projectIcon?: string | null;
  currentPrice?: number | null;
  priceChangePercent?: number | null;
  /** 1 for an article of the platform itself. */
  isOfficial?: number | null;
  nickName?: string | null;
  userName?: string | null;
  phone?: string | null;
  email?: string | null;
  avatar?: string | null;
  liked: boolean;
  likeCount?: number | null;
  favorite: boolean;
  favoriteCount?: number | null;
  createTime: string;
  /** A notice of risk belongs to the article. */
  riskWarning?: boolean | number | null;
  riskTip?: string | null;
};

export type ArticlePageQuery = PageQuery & {
  /** Searched for in the titles. */
  title?: string;
  /** 2 published; absent for those of every status. */
  status?: number;
  /** Absent for the server's own order. */
  orderField?: 'like_count';
};

export const getUserArticleList = (query: ArticlePageQuery & { userId: string }) =>
  result(
    request.post<PageResult<Article>>('/community/article/pageUserArticleInfo', query, {
      ignoreError: true,
    }),
  );

/** Only one's own. */
export const deleteArticle = (articleId: string) =>
  result(request.post('/community/article/delete', { articleId }));
