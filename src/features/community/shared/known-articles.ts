import { createKnown } from '@/core/stores/known';
import type { Article } from '../api';

type ArticleFacts = Pick<Article, 'liked' | 'likeCount' | 'favorite' | 'favoriteCount'>;

export const knownArticles = createKnown<ArticleFacts>();

export const factsOf = (article: Article) => {
  const { id, liked, likeCount, favorite, favoriteCount } = article;
  return [id, { liked, likeCount, favorite, favoriteCount }] as const;
};

/** An article with its likes and favourites as they stand now, whichever screen has changed them. */
export const useArticleNow = <Shown extends Article>(article: Shown): Shown => ({
  ...article,
  ...knownArticles.useFacts(article.id),
});
