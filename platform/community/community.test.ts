/** @jest-environment node */
import type { PageResult } from '@/core/request/pages';
import type { Article, ArticleDraft } from '@/features/community/api';
import { startPlatform, type Platform } from '../server';

const AUTHOR = '13800138000';
const FOLLOWER = '13900139000';

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform({ port: 0 });
});
afterEach(() => platform.close());

test('a published draft appears to followers after its review, and can be liked', async () => {
  const { actAs, setTime } = platform.control;
  const write = async (path: string, article: object) =>
    (await actAs(AUTHOR, 'POST', `/system/community-manage/article/${path}`, article)).data;
  const readDraft = async () =>
    (await actAs(AUTHOR, 'GET', '/system/community-manage/article/getDraftArticle'))
      .data as ArticleDraft | null;
  const readFeed = async () => {
    const query = { current: 1, size: 10, title: '夜里', status: 2 };
    const path = '/community/article/pageInfoForFollowing';
    return ((await actAs(FOLLOWER, 'POST', path, query)).data as PageResult<Article>).records;
  };

  await write('draft', { title: '夜里的风扇' });
  await write('draft', { title: '夜里的风扇声', tags: ['机房'] });
  const draft = await readDraft();
  expect(draft).toMatchObject({ title: '夜里的风扇声', tags: ['机房'], commentPermission: 1 });
  await write('publish', { ...draft });
  expect(await readDraft()).toBeNull();

  const { data: writer } = await actAs(AUTHOR, 'GET', '/app/user/info');
  const { id: followingId } = (writer as { userInfo: { id: string } }).userInfo;
  await actAs(FOLLOWER, 'POST', '/community/user-follow/follow', { followingId });
  expect(await readFeed()).toEqual([]);
  setTime('2099-01-01 00:00:00');
  const [article] = await readFeed();
  const articleId = article?.id;
  await actAs(FOLLOWER, 'POST', '/community/article/like', { articleId });
  const { data } = await actAs(FOLLOWER, 'GET', `/community/article/detail/${articleId}`);
  expect(data).toMatchObject({ title: '夜里的风扇声', liked: true, likeCount: 1 });
});
