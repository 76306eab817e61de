import type { PageResult } from '@/core/request/pages';
import type {
  Article as ArticleRecord,
  ArticleDraft,
  OfficialNotice,
} from '@/features/community/api';
import type { Account } from '../accounts/accounts';
import { topic } from '../base/topic';
import type { World } from '../base/world';
import type { Call } from '../http/call';
import { pageOf } from '../http/page';
import { refuse } from '../http/refusal';
import { dayOf, projectOf } from '../market/pairs';
import { seedComments } from './comment-seeds';
import { commentRoutes, type Comment } from './comments';
import { seedArticles } from './seeds';
import { writingRoutes } from './writing';

export type Article = Pick<
  ArticleRecord,
  'id' | 'title' | 'content' | 'commentPermission' | 'readPermission'
> & {
  authorId: string;
  /** 1 awaits review, 2 published, 3 refused. */
  status: 1 | 2 | 3;
  images: string[];
  tags: string[];
  /** Asset code of the linked project. */
  project?: string;
  isOfficial: boolean;
  riskTip?: string;
  /** Ids of accounts. */
  likes: Set<string>;
  favorites: Set<string>;
  /** Likes and favourites from users that are not simulated. */
  others: { likes: number; favorites: number };
  time: number;
  /** Ids of accounts that have hidden the article. */
  hiddenBy: Set<string>;
  reports: { accountId: string; reason: string }[];
};

declare module '../base/world' {
  interface World {
    /** Newest first. */
    articles: Article[];
    /** Drafts by account id. */
    drafts: Map<string, ArticleDraft>;
    /** Newest first. */
    comments: Comment[];
  }
}

const linkedProject = (world: World, code?: string) => {
  const pair = code && world.pairs.find(({ name }) => name === `${code}/QEL`);
  const linked = pair && projectOf(world, pair);
  if (!linked) return {};
  const { id, icon } = linked;
  const { currentPrice, priceChangePercent } = dayOf(world, pair);
  const project = { relationProjectId: id, projectCode: code, projectIcon: icon };
  return { ...project, currentPrice, priceChangePercent };
};

/** The article as the given reader receives it. */
const articleRecord = (world: World, reader: Account, article: Article): ArticleRecord => {
  const { authorId, project, likes, favorites, others, isOfficial, riskTip, time } = article;
  const { id, title, content, images, tags, commentPermission, readPermission } = article;
  const author = world.accounts.byId(authorId);
  return {
    ...{ id, title, content, images, tags, commentPermission, readPermission },
    ...linkedProject(world, project),
    userId: authorId,
    isOfficial: isOfficial ? 1 : 0,
    nickName: author?.nickname,
    userName: author?.phone || author?.email,
    phone: author?.phone,
    email: author?.email,
    avatar: author?.avatar,
    liked: likes.has(reader.id),
    likeCount: others.likes + likes.size,
    favorite: favorites.has(reader.id),
    favoriteCount: others.favorites + favorites.size,
    createTime: world.clock.write(time),
    riskWarning: Boolean(riskTip),
    riskTip,
  };
};

/** Whether a reader has access to an article. */
const canRead = (reader: Account, { authorId, readPermission, status }: Article) =>
  authorId === reader.id ||
  (status === 2 &&
    (readPermission === 1 || (readPermission === 2 && reader.following.has(authorId))));

/** Page of articles that a reader may see and has not hidden, filtered by title. */
const feed = (call: Call, isIncluded: (article: Article) => boolean): PageResult<ArticleRecord> => {
  const { world, account, fields } = call;
  const title = String(fields.title ?? '')
    .trim()
    .toLowerCase();
  const listed = world.articles
    .filter(
      article =>
        article.status === 2 &&
        canRead(account, article) &&
        !article.hiddenBy.has(account.id) &&
        !account.blocked.has(article.authorId) &&
        article.title.toLowerCase().includes(title) &&
        isIncluded(article),
    )
    .map(article => articleRecord(world, account, article));
  if (fields.orderField === 'like_count') {
    listed.sort((one, other) => (other.likeCount ?? 0) - (one.likeCount ?? 0));
  }
  return pageOf(call, listed);
};

/** Short ids may also be sent as numbers. */
const findArticle = ({ world, fields }: Call, id = fields.articleId) =>
  world.articles.find(article => article.id === String(id)) ?? refuse('notFound');

const submissions = ({ articles, comments }: World): (Article | Comment)[] => [
  ...articles,
  ...comments,
];

/** Articles and comments of the community. */
export const community = topic({
  create: () => ({ articles: [], drafts: new Map(), comments: [] }),
  seed: world => {
    seedArticles(world);
    seedComments(world);
  },
  routes: api => {
    const { get, post } = api;
    writingRoutes(api);
    commentRoutes(api);

    post<PageResult<ArticleRecord>>('/community/article/pageUserArticleInfo', call => {
      const { world, account, fields } = call;
      const authorId = call.text('userId');
      const isOwn = authorId === account.id;
      const listed = world.articles.filter(
        article =>
          article.authorId === authorId &&
          canRead(account, article) &&
          (!isOwn || !fields.status || article.status === fields.status),
      );
      const page = pageOf(call, listed);
      return { ...page, records: page.records.map(one => articleRecord(world, account, one)) };
    });

    post<PageResult<ArticleRecord>>('/community/article/pageInfo', call => feed(call, () => true));
    post<PageResult<ArticleRecord>>('/community/article/pageInfoForFollowing', call =>
      feed(call, ({ authorId }) => call.account.following.has(authorId)),
    );
    get<OfficialNotice[]>('/community/officialArticle/bannerList', ({ world }) =>
      world.articles
        .filter(({ isOfficial, status }) => isOfficial && status === 2)
        .map(({ id, title }) => ({ id, title })),
    );
    get<ArticleRecord>('/community/article/detail/:id', call => {
      const article = findArticle(call, call.param('id'));
      if (!canRead(call.account, article)) refuse('notFound');
      return articleRecord(call.world, call.account, article);
    });

    post('/community/article/like', call => {
      findArticle(call).likes.add(call.account.id);
    });
    post('/community/article/unlike', call => {
      findArticle(call).likes.delete(call.account.id);
    });
    post('/community/article-favorite/favorite', call => {
      findArticle(call).favorites.add(call.account.id);
    });
    post('/community/article-favorite/unfavorite', call => {
      findArticle(call).favorites.delete(call.account.id);
    });
    post('/community/article/dislike', call => {
      findArticle(call).hiddenBy.add(call.account.id);
    });
    post('/community/article/report', call => {
      const reason = call.text('reportReason') || refuse('badRequest', 'reportReason');
      const article = findArticle(call);
      article.reports.push({ accountId: call.account.id, reason });
      article.hiddenBy.add(call.account.id);
      return true;
    });

    post('/community/article/delete', call => {
      const { world, account } = call;
      const id = call.text('articleId');
      const index = world.articles.findIndex(
        article => article.id === id && article.authorId === account.id,
      );
      if (index < 0) refuse('notFound');
      world.articles.splice(index, 1);
    });
  },
  tasks: world =>
    submissions(world)
      .filter(({ status }) => status === 1)
      .map(({ id, ...submission }) => ({
        title: `Review ${'title' in submission ? submission.title : submission.content}`,
        actions: [
          ['Publish', 'reviewWriting', id],
          ['Refuse', 'reviewWriting', id, false],
        ],
      })),
  controls: world => ({
    /** Publishes or refuses an article or a comment; without an id, all that await review. */
    reviewWriting: (id?: string, allowed = true) =>
      submissions(world)
        .filter(({ id: own, status }) => status === 1 && (!id || own === id))
        .forEach(submission => {
          submission.status = allowed ? 2 : 3;
        }),
  }),
});
