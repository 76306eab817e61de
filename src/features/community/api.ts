import type { IpRegion } from '@/core/api/user';
import { QUIET, type Quiet } from '@/core/request/carry-out';
import { recordsOf, type PageQuery, type PageResult } from '@/core/request/pages';
import { path } from '@/core/request/path';
import { request } from '@/core/request/request';
import { result } from '@/core/request/result';
import { commentFactsOf, knownComments } from './comments/known-comments';
import { factsOf, knownArticles } from './shared/known-articles';

/** Status of published articles. */
export const PUBLISHED = 2;

export type Article = {
  id: string;
  /** Id of the author. */
  userId: string;
  title: string;
  /** Plain text. */
  content: string;
  /** Storage paths or URLs of pictures and videos. */
  images?: readonly string[] | null;
  tags?: readonly string[] | null;
  /** Linked project, empty if there is none. */
  relationProjectId?: string | null;
  /** 1 everyone, 2 followers, 3 nobody. */
  commentPermission: number;
  /** 1 everyone, 2 followers, 3 only the author. */
  readPermission: number;
  /** Linked project: code, icon, price in QEL and price change in percent. */
  projectCode?: string | null;
  projectIcon?: string | null;
  currentPrice?: number | null;
  priceChangePercent?: number | null;
  /** 1 for articles published by the platform itself. */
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
  /** Whether `riskTip` is shown below the article. */
  riskWarning?: boolean | number | null;
  riskTip?: string | null;
};

export type ArticlePageQuery = PageQuery & {
  /** Search term for titles. */
  title?: string;
  /** `PUBLISHED`, or absent for articles of every status. */
  status?: number;
  /** Absent for the server's default order. */
  orderField?: 'like_count';
};

/** Article in the editor. Without an id, it is a new one. */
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

/** Requests a page of articles, and updates their likes and favourites on all open screens. */
const articlePage = (...call: Parameters<typeof request.post>) =>
  knownArticles.updateFrom(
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

/** Returns no data if the user has no draft. */
export const getDraft = (quiet?: Quiet) =>
  result(
    request.get<ArticleDraft | null>(
      '/system/community-manage/article/getDraftArticle',
      undefined,
      quiet,
    ),
  );

export const getAllArticleList = (query: ArticlePageQuery, quiet?: Quiet) =>
  articlePage('/community/article/pageInfo', query, quiet);

/** The three most liked articles. */
export const getHotArticles = () =>
  getAllArticleList(
    { current: 1, size: 3, title: '', status: PUBLISHED, orderField: 'like_count' },
    QUIET,
  );

/** Articles by authors whom the user follows. */
export const getFollowArticleList = (query: ArticlePageQuery) =>
  articlePage('/community/article/pageInfoForFollowing', query);

export const getArticleDetail = (articleId: string, quiet?: Quiet) =>
  knownArticles.updateFrom(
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

/** For endpoints that expect a number. Ids of 19 digits stay strings, as a number would lose their last digits. */
const toNumericId = (id: string) => {
  const number = Number(id);
  return Number.isSafeInteger(number) ? number : id;
};

/** Asks for fewer articles like this one. */
export const dislikeArticle = (articleId: string) =>
  result(request.post('/community/article/dislike', { articleId: toNumericId(articleId) }));

/** `reportReason` is the label of the reason, in the user's language. */
export const reportArticle = (articleId: string, reportReason: string) =>
  result(
    request.post(
      '/community/article/report',
      { articleId: toNumericId(articleId), reportReason },
      { expects: Boolean },
    ),
  );

export const getUserArticleList = (query: ArticlePageQuery & { userId: string }) =>
  articlePage('/community/article/pageUserArticleInfo', query, QUIET);

/** Works only for the user's own articles. */
export const deleteArticle = (articleId: string, quiet?: Quiet) =>
  result(request.post('/community/article/delete', { articleId }, quiet));

// ─── Favourites

export const favoriteArticle = (articleId: string) =>
  result(request.post('/community/article-favorite/favorite', { articleId }));

export const unfavoriteArticle = (articleId: string) =>
  result(request.post('/community/article-favorite/unfavorite', { articleId }));

// ─── Comments

export type ArticleComment = {
  /** Id of a comment on the article. */
  id?: string;
  /** Id of a reply, which has no `id`. */
  commentId?: string;
  articleId: string;
  content: string;
  nickname?: string | null;
  /** Phone number or e-mail address. Mask it before showing it. */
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
  knownComments.updateFrom(
    () => result(request.post<PageResult<ArticleComment>>(...call)),
    page => recordsOf(page).map(commentFactsOf),
  );

export const getArticleComments = (query: PageQuery & { articleId: string }) =>
  commentPage('/community/article/comment/pageInfo', query);

/** Replies to the comment with this `commentId`. */
export const getCommentReply = (query: PageQuery & { articleId: string; commentId: string }) =>
  commentPage('/community/article/comment/pageCommentReplyInfo', query);

/** Reads a comment or a reply. */
export const getArticleCommentDetail = (id: string, quiet?: Quiet) =>
  knownComments.updateFrom(
    () =>
      result(
        request.get<ArticleComment>(path`/community/article/comment/detail/${id}`, undefined, {
          expects: Boolean,
          ...quiet,
        }),
      ),
    comment => [[id, commentFactsOf(comment)[1]]],
  );

export const likeComment = (commentId: string) =>
  result(request.post('/community/article/comment/like', { commentId }));

export const unlikeComment = (commentId: string) =>
  result(request.post('/community/article/comment/unlike', { commentId }));

/** An empty `parentCommentId` comments on the article itself. */
export const submitComment = (
  comment: { articleId: string; content: string; parentCommentId: string },
  quiet: Quiet,
) => result(request.post('/community/article/comment/reply', comment, quiet));
