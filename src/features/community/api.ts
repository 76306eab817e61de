import type { IpRegion } from '@/core/api/user';
import type { Quiet } from '@/core/request/carry-out';
import { recordsOf, type PageQuery, type PageResult } from '@/core/request/pages';
import { path } from '@/core/request/path';
import { request } from '@/core/request/request';
import { result } from '@/core/request/result';
import { commentFactsOf, knownComments } from './comments/known-comments';
import { factsOf, knownArticles } from './shared/known-articles';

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

/** What the editor writes; one without an id is new. */
export type ArticleDraft = Pick<
  Article,
  | 'title'
  | 'content'
  | 'images'
  | 'tags'
  | 'relationProjectId'
  | 'commentPermission'
  | 'readPermission'
> & { id?: string };

export type OfficialNotice = Pick<Article, 'id' | 'title'>;

/** A page of articles; whatever shows one of them is brought up to date. */
const articlePage = (...call: Parameters<typeof request.post>) =>
  knownArticles.learnFrom(
    () => result(request.post<PageResult<Article>>(...call)),
    page => recordsOf(page).map(factsOf),
  );

export const publishArticle = (article: ArticleDraft, quiet?: Quiet) =>
  result(
    request.post('/system/community-manage/article/publish', article, {
      expects: Boolean,
      ...quiet,
    }),
  );

export const saveDraft = (article: ArticleDraft) =>
  result(request.post('/system/community-manage/article/draft', article, { expects: Boolean }));

/** No data for somebody without a draft. */
export const getDraft = () =>
  result(request.get<ArticleDraft | null>('/system/community-manage/article/getDraftArticle'));

export const getAllArticleList = (query: ArticlePageQuery) =>
  articlePage('/community/article/pageInfo', query, { ignoreError: true });

/** The three that people like most. */
export const getHotArticles = () =>
  getAllArticleList({ current: 1, size: 3, title: '', status: 2, orderField: 'like_count' });

/** Of the people whom the user follows. */
export const getFollowArticleList = (query: ArticlePageQuery) =>
  articlePage('/community/article/pageInfoForFollowing', query);

export const getArticleDetail = (articleId: string, quiet?: Quiet) =>
  knownArticles.learnFrom(
    () =>
      result(
        request.get<Article>(
          path`/community/article/detail/${articleId}`,
          { articleId },
          { expects: Boolean, ...quiet },
        ),
      ),
    article => [factsOf(article)],
  );

export const likeArticle = (articleId: string) =>
  result(request.post('/community/article/like', { articleId }));

export const unlikeArticle = (articleId: string) =>
  result(request.post('/community/article/unlike', { articleId }));

export const getCommunityOfficialArticleList = () =>
  result(
    request.get<OfficialNotice[]>('/community/officialArticle/bannerList', undefined, {
      ignoreError: true,
      expects: Array.isArray,
    }),
  );

/** These two calls want a number, which an id of 19 digits cannot be without losing its end. */
const numberOr = (id: string) => {
  const number = Number(id);
  return Number.isSafeInteger(number) ? number : id;
};

/** The user wants to see less of this. */
export const dislikeArticle = (articleId: string) =>
  result(request.post('/community/article/dislike', { articleId: numberOr(articleId) }));

/** The reason goes in the words that the user has read. */
export const reportArticle = (articleId: string, reportReason: string) =>
  result(
    request.post(
      '/community/article/report',
      { articleId: numberOr(articleId), reportReason },
      { expects: Boolean },
    ),
  );

export const getUserArticleList = (query: ArticlePageQuery & { userId: string }) =>
  articlePage('/community/article/pageUserArticleInfo', query, { ignoreError: true });

/** Only one's own. */
export const deleteArticle = (articleId: string, quiet?: Quiet) =>
  result(request.post('/community/article/delete', { articleId }, quiet));

// ─── Favourites

export const favoriteArticle = (articleId: string) =>
  result(request.post('/community/article-favorite/favorite', { articleId }));

export const unfavoriteArticle = (articleId: string) =>
  result(request.post('/community/article-favorite/unfavorite', { articleId }));

// ─── Comments

export type ArticleComment = {
  /** Of a comment on the article. */
  id?: string;
  /** Of a reply to another comment. */
  commentId?: string;
  articleId: string;
  content: string;
  nickname?: string | null;
  /** The account, for others to see only masked. */
  username?: string | null;
  avatar?: string | null;
  /** 1 for an official account. */
  isOfficial?: number | null;
  liked: boolean;
  likeCount?: number | null;
  replyCount?: number | null;
  createTime: string;
  ipRegion?: IpRegion | null;
};

const commentPage = (...call: Parameters<typeof request.post>) =>
  knownComments.learnFrom(
    () => result(request.post<PageResult<ArticleComment>>(...call)),
    page => recordsOf(page).map(commentFactsOf),
  );

export const getArticleComments = (query: PageQuery & { articleId: string }) =>
  commentPage('/community/article/comment/pageInfo', query);

/** `commentId`: the comment that was answered. */
export const getCommentReply = (query: PageQuery & { articleId: string; commentId: string }) =>
  commentPage('/community/article/comment/pageCommentReplyInfo', query);

/** One comment or reply. */
export const getArticleCommentDetail = (id: string) =>
  knownComments.learnFrom(
    () =>
      result(
        request.get<ArticleComment>(path`/community/article/comment/detail/${id}`, undefined, {
          expects: Boolean,
        }),
      ),
    comment => [[id, commentFactsOf(comment)[1]]],
  );

export const likeComment = (commentId: string) =>
  result(request.post('/community/article/comment/like', { commentId }));

export const unlikeComment = (commentId: string) =>
  result(request.post('/community/article/comment/unlike', { commentId }));

/** Without a parent it is a comment on the article itself. */
export const submitComment = (
  comment: { articleId: string; content: string; parentCommentId: string },
  quiet: Quiet,
) => result(request.post('/community/article/comment/reply', comment, quiet));
