import type { Page } from '@playwright/test';
import { expect, test } from '../journey';
import { openedScreens } from '../roads';

/** The clock of the page stands still, so that entrances are over at once. */
const settle = (page: Page) => page.clock.runFor(2000);

test('the home tells what the user holds, and keeps it covered until asked', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open('Tabbar');
  await expect(page.getByText('***')).toBeVisible();
  await page.getByRole('button', { name: '数据产品' }).tap();

  const { data } = await platform.control.actAs('', 'GET', '/user-assets/convertTotalAssetAmount');
  const { convertTotalAsset } = data as { convertTotalAsset: number };
  const shown = page.getByText(/^\d{3},\d{3}(\.\d+)?$/);
  await expect(shown).toBeVisible();
  const amount = Number((await shown.textContent())?.replace(',', ''));
  // prices move between the two answers
  expect(Math.abs(amount - convertTotalAsset)).toBeLessThan(convertTotalAsset / 100);

  await page.getByRole('button', { name: '数据产品' }).tap();
  await expect(page.getByText('***')).toBeVisible();
});

test('a training counts down on the home, and leaves it when it has ended', async ({
  app,
  page,
  platform,
}) => {
  await page.clock.install();
  await app.logIn();
  platform.control.startTraining('夜航');
  await app.open('Tabbar');
  await settle(page);
  await expect(page.getByText(/^00:0\d:\d\d$/)).toBeVisible();

  const trainings = () =>
    platform.control.requests('/game/pello-run-archive/getPellorunTrainingStatus').length;
  const before = trainings();
  platform.control.setTime('2099-01-01 00:00:00');
  await page.clock.fastForward(600_000);
  await settle(page);
  await expect(page.getByText('夜航')).toBeHidden();
  expect(trainings()).toBe(before + 1);
});

test('a swipe brings the next product, a press opens it', async ({ app, page, platform }) => {
  await app.logIn();
  await app.open('Tabbar');
  const front = page.getByRole('button', { name: '智芯算力' });
  const { middle } = await app.finger.find(front);
  await app.finger.drag(middle, { x: middle.x - 160, y: middle.y });
  const next = page.getByRole('button', { name: '光域渲染' });
  await expect.poll(async () => (await next.boundingBox())?.x).toBeCloseTo(76, 0);
  await next.tap();
  await expect.poll(() => openedScreens(platform).at(-1)).toBe('ProjectDetail');
});

test('what a reader refuses leaves the home: by one word, or by a report with its reason', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open('Tabbar');
  const articles = page.getByRole('button').filter({ has: page.getByText('周舟') });
  const titles = async () => (await articles.first().getAttribute('aria-label')) ?? '';

  const first = await titles();
  // a picture that arrives late takes the place of what is under the finger
  await page.evaluate(() => {
    const replace = ({ target }: Event) =>
      target instanceof Element &&
      setTimeout(() => target.replaceWith(target.cloneNode(true)), 400);
    document.addEventListener('touchstart', replace, { once: true });
  });
  await app.finger.longPress(articles.first());
  await page.getByRole('button', { name: '不喜欢' }).tap();
  await app.tells('已过滤相关内容，感谢您的反馈');
  await expect(page.getByRole('button', { name: first })).toBeHidden();

  const other = page.getByRole('button', { name: '把模型送上渔船' });
  platform.control.answerNext('/community/article/report', { code: 500, msg: '稍后再试' });
  for (const message of ['稍后再试', '举报成功, 我们会尽快处理']) {
    await app.finger.longPress(other);
    await page.getByRole('button', { name: '举报' }).tap();
    await page.getByRole('button', { name: '垃圾广告' }).tap();
    await app.tells(message);
  }
  await expect(other).toBeHidden();
  const [, sent] = platform.control.requests('/community/article/report');
  expect(sent?.body).toMatchObject({ reportReason: '垃圾广告' });
});
