import type { HelpArticle, HelpBigTag } from '@/features/system/api';
import { DAY_MS } from '../base/durations';
import { topic } from '../base/topic';
import type { Call } from '../http/call';
import { refuse } from '../http/refusal';
import { HELP } from './articles';
import type { HelpText } from './help-text';

type Entry = {
  id: number;
  categoryId: number;
  text: HelpText;
  views: number;
  /** Likes from users that are not simulated. */
  likes: number;
  created: number;
  updated: number;
  /** Ids of the accounts that found the article helpful. */
  helped: Set<string>;
};

declare module '../base/world' {
  interface World {
    helpArticles: Entry[];
  }
}

/** Number of articles that a category shows on the help page. */
const FEATURED = 3;

const toHtml = (body: string) => {
  let headings = 0;
  return body
    .split('\n')
    .map(line =>
      line.startsWith('# ')
        ? `<h5 id="section-${++headings}">${line.slice(2)}</h5>`
        : `<p>${line}</p>`,
    )
    .join('\n');
};

const recordOf = ({ world, account, isEnglish }: Call, entry: Entry): HelpArticle => {
  const language = isEnglish ? 1 : 0;
  const { id, categoryId, text, views, likes, created, updated, helped } = entry;
  return {
    id,
    bigTagId: categoryId,
    title: text.title[language],
    content: toHtml(text.body[language]),
    tagName: text.tags[language],
    createTime: world.clock.write(created),
    updateTime: world.clock.write(updated),
    viewCount: views,
    likeCount: likes + helped.size,
    isLiked: helped.has(account.id),
  };
};

const pageOf = (call: Call, entries: readonly Entry[]) => {
  const size = call.number('pageSize');
  const start = (call.number('pageNum') - 1) * size;
  const records = entries.slice(start, start + size).map(entry => recordOf(call, entry));
  return { records, total: entries.length };
};

const find = ({ world }: Call, id: unknown) =>
  world.helpArticles.find(entry => String(entry.id) === String(id)) ?? refuse('notFound');

/** Help centre. */
export const help = topic({
  create: () => ({ helpArticles: [] }),
  seed: world => {
    const now = world.clock.now();
    HELP.forEach(({ articles }, category) =>
      articles.forEach((text, index) => {
        const number = world.helpArticles.length;
        world.helpArticles.push({
          id: (category + 1) * 100 + index + 1,
          categoryId: category + 1,
          text,
          views: 180 + ((number * 733) % 2900),
          likes: 12 + ((number * 89) % 240),
          created: now - (90 + number * 5) * DAY_MS,
          updated: now - (2 + number * 2) * DAY_MS,
          helped: new Set(),
        });
      }),
    );
  },
  routes: ({ get, post }) => {
    get<HelpBigTag[]>('/help/big-tag/list', ({ world, isEnglish }) => {
      const language = isEnglish ? 1 : 0;
      return HELP.map(({ name, tools }, index) => ({
        id: index + 1,
        name: name[language],
        status: 1,
        frontUtilList: tools.map(([toolCode, label, icon], sort) => ({
          id: (index + 1) * 10 + sort,
          toolCode,
          name: label[language],
          icon,
          sort,
          status: 1,
        })),
        contentList: world.helpArticles
          .filter(({ categoryId }) => categoryId === index + 1)
          .slice(0, FEATURED)
          .map(({ id, text }) => ({ id, title: text.title[language] })),
      }));
    });
    post('/help/big-tag/articles', call =>
      pageOf(
        call,
        call.world.helpArticles.filter(
          ({ categoryId }) => String(categoryId) === String(call.fields.bigTagId),
        ),
      ),
    );
    post('/help/article/search', call => {
      const keyword = call.text('keyword').toLowerCase();
      const language = call.isEnglish ? 1 : 0;
      return pageOf(
        call,
        call.world.helpArticles.filter(({ text }) =>
          [text.title, text.body].some(part => part[language].toLowerCase().includes(keyword)),
        ),
      );
    });
    post('/help/article/top-likes', call =>
      pageOf(
        call,
        [...call.world.helpArticles].sort(
          (one, other) => other.likes + other.helped.size - one.likes - one.helped.size,
        ),
      ),
    );
    get<HelpArticle>('/help/article/:id', call => {
      const entry = find(call, call.param('id'));
      entry.views += 1;
      return recordOf(call, entry);
    });
    post<{ liked: boolean; likeCount: number }>('/help/article/like', call => {
      const { helped, likes } = find(call, call.fields.articleId);
      const liked = call.number('status') === 1;
      if (liked) helped.add(call.account.id);
      else helped.delete(call.account.id);
      return { liked, likeCount: likes + helped.size };
    });
  },
});
