import { expect, test } from '../journey';

const WANG = '1935480127650349064';

test('a user is unfollowed, then blocked', async ({ app, page, platform }) => {
  await app.logIn();
  await app.open('OtherPeoplesHomepage', { params: { userId: WANG } });
  await expect(page.getByText('1粉丝')).toBeVisible();
  await page.getByRole('button', { name: '已关注' }).tap();
  platform.control.answerNext('/community/user-follow/unfollow', { status: 503 });
  await page.getByRole('button', { name: '确认' }).tap();
  await expect(page.getByRole('alertdialog')).toBeHidden();
  await page.getByRole('button', { name: '已关注' }).tap();
  await app.loseAnswer('/community/user-follow/unfollow');
  await page.getByRole('button', { name: '确认' }).dblclick();
  await app.shows('已取消关注');
  await expect(page.getByRole('button', { name: '+ 关注' })).toBeVisible();
  await expect(page.getByText('0粉丝')).toBeVisible();
  expect(platform.control.requests('/community/user-follow/unfollow')).toHaveLength(2);

  await page.getByRole('button', { name: '更多' }).tap();
  await page.getByRole('button', { name: '拉黑' }).tap();
  await page.getByRole('button', { name: '确定' }).tap();
  await app.shows('已拉黑该用户');
  expect(platform.control.requests('/community/user-block/block')[0]?.body).toEqual({
    blockedUserId: WANG,
  });
});

test("the user's own articles load page by page, and can be deleted", async ({
  app,
  page,
  platform,
}) => {
  const path = '/community/article/pageUserArticleInfo';
  const pages = () =>
    platform.control.requests(path).map(({ body }) => (body as { current: number }).current);
  await app.logIn();
  await app.open('HomePage');
  const first = page.getByRole('button', { name: '周末去看了一个推理机房', exact: true });
  await page.getByRole('button', { name: '更多 · 周末去看了一个推理机房' }).tap();
  await page.getByRole('button', { name: '删除' }).tap();
  // the article is deleted although the response is lost
  await app.loseAnswer('/community/article/delete');
  await page.getByRole('alertdialog').getByRole('button', { name: '删除' }).tap();
  await app.shows('删除成功');
  await expect(first).toBeHidden();

  platform.control.answerNext(path, { status: 503 });
  await expect(async () => {
    await app.finger.swipe('up');
    expect(pages().length).toBeGreaterThan(1);
  }).toPass();
  const failed = pages().at(-1);
  await expect(async () => {
    await app.finger.swipe('up');
    await expect(page.getByText('写给一年前的自己')).toBeVisible({ timeout: 1000 });
  }).toPass();
  expect(pages().filter(asked => asked === failed).length).toBeGreaterThan(1);
});

test('a rejected profile request logs the user out, a network failure does not', async ({
  app,
  page,
  platform,
}) => {
  const profile = '/community/user-profile/*';
  await app.logIn();
  platform.control.answerNext(profile, { status: 503 });
  await app.open('HomePage');
  await page.getByRole('button', { name: '重新加载' }).tap();
  await expect(page.getByText('我的文章')).toBeVisible();

  platform.control.answerNext(profile, { code: 500, msg: '账号已停用' });
  await app.open('HomePage');
  await expect(page.getByRole('button', { name: '获取短信验证码' })).toBeVisible();
});
