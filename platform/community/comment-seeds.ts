import { HOUR_MS } from '../base/durations';
import type { World } from '../base/world';

/** Comments for any article, in both languages like those of real users. */
const WORDS = [
  '写得很实在，收藏了。',
  '请问夜间时段是从几点开始算的？',
  'Thanks for writing this down, it saved me an evening.',
  '我这边的情况差不多，风扇声确实小了很多。',
  '第三段说到我心里去了。',
  'Does the same hold for smaller projects?',
  '期待下一篇。',
  '照着做了一遍，一次就跑通了，谢谢分享！',
  '建议再补一张图，新手会更容易看懂。',
] as const;

const REPLIES = [
  '晚上十点到早上六点。',
  'Yes, ours has three people and it works.',
  '好主意，周末就补。',
  '同问，等一个答复。',
  '客气了。',
] as const;

/** Newest first. Most articles have a few comments, and one has several pages. */
export const seedComments = (world: World) => {
  const { accounts, articles, clock, comments, ids } = world;
  const people = accounts.all;
  const add = (articleId: string, index: number, time: number, parentId?: string) => {
    const words = parentId ? REPLIES : WORDS;
    const id = ids.next();
    comments.push({
      id,
      articleId,
      parentId,
      authorId: people[(index * 3 + 1) % people.length]?.id ?? '',
      content: words[index % words.length] ?? '',
      status: 2,
      likes: new Set(index % 4 === 0 && people[0] ? [people[0].id] : []),
      otherLikes: (index * 7) % 23,
      time,
    });
    return id;
  };
  articles.forEach((article, index) => {
    if (article.status !== 2 || article.isOfficial) return;
    const count = index === 3 ? 45 : (index * 5) % 8;
    const age = clock.now() - article.time;
    Array.from({ length: count }, (_, number) => {
      const time = clock.now() - (age * (number + 1)) / (count + 1);
      const id = add(article.id, index + number, time);
      const replies = number === 1 ? 5 : number % 3 === 0 ? 1 : 0;
      for (let reply = 0; reply < replies; reply += 1) {
        add(article.id, number + reply, Math.min(clock.now(), time + (reply + 1) * HOUR_MS), id);
      }
      return id;
    });
  });
};
