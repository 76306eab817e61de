import { createKnown } from '@/core/stores/known';
import type { Article } from '../api';

type ArticleFacts = Pick<Article, 'liked' | 'likeCount' | 'favorite' | 'favoriteCount'>;

export const knownArticles = createKnown<ArticleFacts>();

export const factsOf = (article: Article) => {
  const { id, liked, likeCount, favorite, favoriteCount } = article;
  return [id, { liked, likeCount, favorite, favoriteCount }] as const;
};

/** Article with its latest likes and favourites, including changes made on other screens. */
export const useArticleNow = <Shown extends Article>(article: Shown): Shown => ({
  ...article,
  ...knownArticles.useFacts(article.id),
});
