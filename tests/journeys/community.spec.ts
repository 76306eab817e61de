import { expect, test } from '../journey';

const ARTICLE = '把一次训练拆成十二小段';

test('a like is updated on every screen, and comments load page by page', async ({
  app,
  page,
  platform,
}) => {
  const { answerNext, requests, release } = platform.control;
  await app.logIn();
  await app.open('Tabbar');
  await page.getByRole('tab', { name: '社区' }).tap();
  const card = page.getByRole('button', { name: ARTICLE });
  await expect(card.getByText('114')).toBeVisible();
  await card.tap();

  // a double press sends one request, and other buttons are ignored while it is in flight
  answerNext('/community/article/unlike', { hold: true });
  const like = page.getByRole('button', { name: /^点赞 11\d/ });
  await like.dblclick();
  await page.getByRole('button', { name: /^收藏/ }).tap();
  release('/community/article/unlike');
  await app.shows('已取消点赞');
  await expect(page.getByRole('button', { name: '点赞 113' })).toBeVisible();
  expect(requests('/community/article/unlike')).toHaveLength(1);
  expect(requests('/community/article-favorite/favorite')).toHaveLength(0);

  await page.getByRole('button', { name: '评论 45' }).tap();
  const pages = () =>
    requests('/community/article/comment/pageInfo')
      .map(({ body }) => body as { current: number; size: number })
      .filter(({ size }) => size === 20)
      .map(({ current }) => current);
  await expect(page.getByText('全部评论 (45)').last()).toBeVisible();
  // a like whose response is lost is shown all the same
  await app.loseAnswer('/community/article/like');
  await page.getByRole('button', { name: '点赞 113' }).last().tap();
  await expect(page.getByRole('button', { name: '点赞 114' }).last()).toBeVisible();
  // after a failed page, the end of the list loads it again
  answerNext('/community/article/comment/pageInfo', { status: 503, hold: true });
  await page.mouse.move(195, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 9000);
    await expect(page.getByText('正在加载更多')).toBeAttached({ timeout: 500 });
  }).toPass();
  release('/community/article/comment/pageInfo');
  await expect(page.getByText('正在加载更多')).toBeHidden();
  await expect(async () => {
    await page.mouse.wheel(0, 9000);
    await app.finger.swipe('up');
    await expect(page.getByText('已经到底了')).toBeInViewport({ timeout: 100 });
  }).toPass();
  expect(pages()).toEqual([1, 2, 2, 3]);

  await app.back();
  await expect(page.getByRole('button', { name: '点赞 114' })).toBeVisible();
  await app.back();
  await expect(card.getByText('114')).toBeVisible();
});

test('a comment is submitted once, and appears as plain text after its review', async ({
  app,
  page,
  platform,
}) => {
  const { answerNext, requests, reviewWriting } = platform.control;
  const submit = '/community/article/comment/reply';
  const words = '<b>好文</b>\n明天试试';
  await app.logIn();
  await app.open('Tabbar');
  await page.getByRole('tab', { name: '社区' }).tap();
  await page.getByRole('button', { name: ARTICLE }).tap();
  await page.getByRole('button', { name: '发表评论' }).tap();
  const send = page.getByRole('button', { name: '发表', exact: true });
  await send.tap();
  await app.shows('请输入评论内容');
  await page.getByPlaceholder('说说你的看法').fill(words);
  answerNext(submit, { code: 500, msg: '服务繁忙' });
  await send.tap();
  await app.shows('服务繁忙');
  await expect(page.getByPlaceholder('说说你的看法')).toHaveValue(words);
  await send.dblclick();
  await app.shows('已提交评论，等待审核');
  await expect(send).toBeHidden();
  expect(requests(submit).map(({ body }) => body)).toMatchObject([
    { content: words },
    { content: words, parentCommentId: '' },
  ]);

  // after a comment whose response was lost, the next one needs a confirmation
  await page.getByRole('button', { name: '发表评论' }).tap();
  await page.getByPlaceholder('说说你的看法').fill('再来一条');
  await app.loseAnswer(submit);
  await send.tap();
  await app.shows('可能已经提交，正在等待审核');
  await send.tap();
  const again = page.getByRole('alertdialog').getByRole('button', { name: '仍要提交' });
  await expect(again).toBeVisible();
  expect(requests(submit)).toHaveLength(3);
  await again.tap();
  await expect(send).toBeHidden();
  expect(requests(submit)).toHaveLength(4);

  reviewWriting();
  await app.back();
  await page.getByRole('button', { name: ARTICLE }).tap();
  await expect(page.getByText('<b>好文</b>')).toBeVisible();
});

test('the article editor keeps its content until it is saved, and publishes only once', async ({
  app,
  page,
  platform,
}) => {
  const { actAs, answerNext, requests, release, reviewWriting } = platform.control;
  const base = '/system/community-manage/article';
  await actAs('13800138000', 'POST', `${base}/draft`, { title: '旧标题', content: '旧正文' });
  await app.logIn();
  await app.open('Tabbar');
  await page.getByRole('tab', { name: '社区' }).tap();
  answerNext(`${base}/getDraftArticle`, { hold: true });
  await page.getByRole('button', { name: '发布' }).tap();

  // a draft that loads late only fills untouched fields
  const title = page.getByPlaceholder('请输入标题');
  const content = page.getByPlaceholder('请输入内容');
  await title.fill('夜班日记');
  release(`${base}/getDraftArticle`);
  await app.shows('已加载草稿内容');
  await expect(content).toHaveValue('旧正文');
  await expect(title).toHaveValue('夜班日记');

  await page.getByRole('button', { name: '+ 话题' }).tap();
  await page.getByPlaceholder('输入标签').fill('夜班');
  await page.getByRole('button', { name: '添加' }).tap();
  await page.getByRole('radio', { name: '允许关注者评论' }).tap();
  await app.back();

  // a failed save keeps the editor open
  await app.back();
  answerNext(`${base}/draft`, { code: 500, msg: '服务繁忙' });
  await page.getByRole('button', { name: '保存并退出' }).tap();
  await app.shows('服务繁忙');
  await expect(title).toHaveValue('夜班日记');

  await page.getByRole('button', { name: '发布', exact: true }).last().dblclick();
  await app.shows('提交成功，等待审核');
  await expect(title).toBeHidden();
  const sent = requests(`${base}/publish`);
  expect(sent).toHaveLength(1);
  expect(sent[0]?.body).toMatchObject({
    id: expect.any(String),
    title: '夜班日记',
    content: '旧正文',
    tags: ['夜班'],
    commentPermission: 2,
  });
  reviewWriting();
  await app.finger.pull();
  await expect(page.getByRole('button', { name: '夜班日记' })).toBeVisible();
});

test('the editor stays open while an article is being submitted, and after it was refused', async ({
  app,
  page,
  platform,
}) => {
  const { answerNext, release } = platform.control;
  const publish = '/system/community-manage/article/publish';
  await app.logIn();
  await app.open('Tabbar');
  await page.getByRole('tab', { name: '社区' }).tap();
  await page.getByRole('button', { name: '发布' }).tap();
  const title = page.getByPlaceholder('请输入标题');
  await title.fill('早安');
  await page.getByPlaceholder('请输入内容').fill('今天也要加油');

  answerNext(publish, { code: 500, msg: '服务繁忙', hold: true });
  await page.getByRole('button', { name: '发布', exact: true }).last().tap();
  await expect(page.getByText('正在提交...')).toBeVisible();
  await app.back();
  release(publish);
  await app.shows('服务繁忙');
  await expect(page.getByRole('alertdialog')).toBeHidden();
  await expect(title).toHaveValue('早安');
});

test('the community tab reloads after a failed start, and keeps its content during a refresh', async ({
  app,
  page,
  platform,
}) => {
  const { answerNext, requests, release } = platform.control;
  const feed = '/community/article/pageInfo';
  await app.logIn();
  await app.open('Tabbar');
  await expect.poll(() => requests(feed)).toHaveLength(1);
  answerNext(feed, { status: 503, times: 2 });
  answerNext('/community/officialArticle/bannerList', { status: 503 });
  await page.getByRole('tab', { name: '社区' }).tap();
  await page.getByRole('button', { name: '重新加载' }).tap();
  const card = page.getByRole('button', { name: ARTICLE });
  await expect(card).toBeVisible();
  await expect(page.getByText('最热话题')).toBeVisible();
  await expect(page.getByRole('button', { name: '详情' })).toBeVisible();

  await app.finger.longPress(card);
  const refusal = page.getByRole('button', { name: '不喜欢' });
  await expect(refusal).toBeVisible();
  await app.back();
  await expect(refusal).toBeHidden();
  await expect(card).toBeVisible();

  answerNext(feed, { hold: true, times: 2 });
  await expect(async () => {
    await app.finger.pull();
    expect(requests(feed)).toHaveLength(7);
  }).toPass();
  await expect(card).toBeVisible();
  release(feed);
});
