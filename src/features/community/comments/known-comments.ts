import { createKnown } from '@/core/stores/known';
import type { ArticleComment } from '../api';

export const knownComments =
  createKnown<Pick<ArticleComment, 'liked' | 'likeCount' | 'replyCount'>>();

export const idOfComment = ({ id, commentId }: ArticleComment) => id ?? commentId ?? '';

export const commentFactsOf = (comment: ArticleComment) => {
  const { liked, likeCount, replyCount } = comment;
  return [idOfComment(comment), { liked, likeCount, replyCount }] as const;
};
