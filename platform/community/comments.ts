import type { PageResult } from '@/core/request/pages';
import type { ArticleComment } from '@/features/community/api';
import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { pageOf } from '../http/page';
import { refuse } from '../http/refusal';
import { REVIEW_MS } from './writing';

export type Comment = {
  id: string;
  articleId: string;
  /** Comment to which this one replies. */
  parentId?: string;
  authorId: string;
  content: string;
  /** 1 awaits review, 2 published, 3 refused. */
  status: 1 | 2 | 3;
  /** Ids of accounts. */
  likes: Set<string>;
  /** Likes from users that are not simulated. */
  otherLikes: number;
  time: number;
};

const repliesTo = ({ world }: Call, id: string) =>
  world.comments.filter(({ parentId, status }) => parentId === id && status === 2);

const commentRecord = (call: Call, comment: Comment): ArticleComment => {
  const { world, account } = call;
  const { id, articleId, parentId, authorId, content, likes, otherLikes, time } = comment;
  const author = world.accounts.byId(authorId);
  const article = world.articles.find(one => one.id === articleId);
  return {
    ...(parentId ? { commentId: id } : { id }),
    articleId,
    content,
    nickname: author?.nickname,
    username: author?.phone || author?.email,
    avatar: author?.avatar,
    isOfficial: article?.isOfficial && article.authorId === authorId ? 1 : 0,
    liked: likes.has(account.id),
    likeCount: otherLikes + likes.size,
    replyCount: repliesTo(call, id).length,
    createTime: world.clock.write(time),
    ipRegion: author && { province: author.province },
  };
};

const findComment = ({ world }: Call, id: string) =>
  world.comments.find(comment => comment.id === id) ?? refuse('notFound');

const page = (call: Call, comments: readonly Comment[]): PageResult<ArticleComment> => {
  const { records, ...rest } = pageOf(call, comments);
  return { ...rest, records: records.map(comment => commentRecord(call, comment)) };
};

/** Endpoints for comments on articles and replies to them. */
export const commentRoutes = ({ get, post }: Api) => {
  const base = '/community/article/comment';
  post<PageResult<ArticleComment>>(`${base}/pageInfo`, call => {
    const articleId = call.text('articleId');
    const shown = call.world.comments.filter(
      comment => comment.articleId === articleId && !comment.parentId && comment.status === 2,
    );
    return page(call, shown);
  });
  post<PageResult<ArticleComment>>(`${base}/pageCommentReplyInfo`, call =>
    page(call, repliesTo(call, call.text('commentId'))),
  );
  get<ArticleComment>(`${base}/detail/:id`, call =>
    commentRecord(call, findComment(call, call.param('id'))),
  );
  post(`${base}/like`, call => {
    findComment(call, call.text('commentId')).likes.add(call.account.id);
  });
  post(`${base}/unlike`, call => {
    findComment(call, call.text('commentId')).likes.delete(call.account.id);
  });
  post(`${base}/reply`, call => {
    const { world, account } = call;
    const article = world.articles.find(({ id }) => id === call.text('articleId'));
    const parentId = call.text('parentCommentId') || undefined;
    const content = call.text('content');
    if (!article || (parentId && findComment(call, parentId).parentId)) refuse('notFound');
    if (!content.trim()) refuse('badRequest', 'content');
    if (!parentId && (article?.isOfficial || article?.commentPermission === 3)) {
      refuse('badRequest', 'commentPermission');
    }
    const comment: Comment = {
      id: world.ids.next(),
      articleId: article?.id ?? '',
      parentId,
      authorId: account.id,
      content,
      status: 1,
      likes: new Set(),
      otherLikes: 0,
      time: world.clock.now(),
    };
    world.comments.unshift(comment);
    world.due.after(REVIEW_MS, () => {
      if (comment.status === 1) comment.status = 2;
    });
  });
};
