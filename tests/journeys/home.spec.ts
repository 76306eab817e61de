import type { Page } from '@playwright/test';
import { expect, test } from '../journey';
import { openedScreens } from '../flows';

/** The page clock is mocked, so entrance animations have to be run through. */
const settle = (page: Page) => page.clock.runFor(2000);

test('the home tab hides the total assets until tapped', async ({ app, page, platform }) => {
  await app.logIn();
  await app.open('Tabbar');
  await expect(page.getByText('***')).toBeVisible();
  await page.getByRole('button', { name: '数据产品' }).tap();

  const { data } = await platform.control.actAs('', 'GET', '/user-assets/convertTotalAssetAmount');
  const { convertTotalAsset } = data as { convertTotalAsset: number };
  const shown = page.getByText(/^\d{3},\d{3}(\.\d+)?$/);
  await expect(shown).toBeVisible();
  const amount = Number((await shown.textContent())?.replace(',', ''));
  // prices change between the two requests
  expect(Math.abs(amount - convertTotalAsset)).toBeLessThan(convertTotalAsset / 100);

  await page.getByRole('button', { name: '数据产品' }).tap();
  await expect(page.getByText('***')).toBeVisible();
});

test('a training shows its countdown and disappears when it has ended', async ({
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

test('swiping shows the next or previous product, a tap opens it', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open('Tabbar');
  const product = (name: string) => page.getByRole('button', { name });
  const { middle } = await app.finger.find(product('智芯算力'));
  const expectInFront = (name: string) =>
    expect.poll(async () => (await product(name).boundingBox())?.x).toBeCloseTo(76, 0);
  const next = product('光域渲染');
  for (const [distance, name] of [
    [-160, '光域渲染'],
    [160, '智芯算力'],
    [160, '云梭物流'],
    [-160, '智芯算力'],
    [-160, '光域渲染'],
  ] as const) {
    await app.finger.drag(middle, { x: middle.x + distance, y: middle.y });
    await expectInFront(name);
  }
  await next.tap();
  await expect.poll(() => openedScreens(platform).at(-1)).toBe('ProjectDetail');
});

test('the home tab scrolls to its end, even if the drag starts on a card', async ({
  app,
  page,
}) => {
  await app.logIn();
  await app.open('Tabbar');
  const last = page.getByRole('button', { name: '为什么我只设限价单' });
  await expect(last).toBeVisible();
  const bar = page.getByRole('tablist').last();
  await expect(async () => {
    await app.finger.drag({ x: 200, y: 600 }, { x: 200, y: 300 });
    const [card, floor] = await Promise.all([last.boundingBox(), bar.boundingBox()]);
    expect((card?.y ?? Infinity) + (card?.height ?? 0)).toBeLessThan(floor?.y ?? 0);
  }).toPass();
});

test('articles disappear after "not interested" or after a report', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open('Tabbar');
  const articles = page.getByRole('button').filter({ has: page.getByText('周舟') });
  const titles = async () => (await articles.first().getAttribute('aria-label')) ?? '';

  const first = await titles();
  // simulates a late image that replaces the pressed element
  await page.evaluate(() => {
    const replace = ({ target }: Event) =>
      target instanceof Element &&
      setTimeout(() => target.replaceWith(target.cloneNode(true)), 400);
    document.addEventListener('touchstart', replace, { once: true });
  });
  await app.finger.longPress(articles.first());
  await page.getByRole('button', { name: '不喜欢' }).tap();
  await app.shows('已过滤相关内容，感谢您的反馈');
  await expect(page.getByRole('button', { name: first })).toBeHidden();

  const other = page.getByRole('button', { name: '把模型送上渔船' });
  platform.control.answerNext('/community/article/report', { code: 500, msg: '稍后再试' });
  for (const message of ['稍后再试', '举报成功, 我们会尽快处理']) {
    await app.finger.longPress(other);
    await page.getByRole('button', { name: '举报' }).tap();
    await page.getByRole('button', { name: '垃圾广告' }).tap();
    await app.shows(message);
  }
  await expect(other).toBeHidden();
  const [, sent] = platform.control.requests('/community/article/report');
  expect(sent?.body).toMatchObject({ reportReason: '垃圾广告' });
});

test('a refresh loads all data in sequence, even if a request fails', async ({
  app,
  page,
  platform,
}) => {
  const loads = [
    '/user-assets/convertTotalAssetAmount',
    '/user-assets/getUserAssetProfitList',
    '/community/article/pageInfo',
    '/app-permissions/list.json',
    '/system/dataProcess/game/list',
  ];
  const sent = () =>
    platform.control
      .requests()
      .map(({ path }) => path)
      .filter(path => loads.includes(path));
  await app.logIn();
  await app.open('Tabbar');
  await expect.poll(() => [...new Set(sent())].length).toBe(loads.length);
  await expect(page.getByRole('button', { name: '智芯算力' })).toBeVisible();
  const before = sent().length;

  const [first = '', second = ''] = loads;
  platform.control.answerNext(first, { hold: true });
  platform.control.answerNext(second, { status: 503 });
  platform.control.answerNext('/system/dataProcess/game/list', { status: 503 });
  await app.finger.pull(undefined, { distance: 170 });
  await expect(page.getByText('正在刷新')).toBeVisible();
  await expect.poll(() => sent().length).toBeGreaterThan(before);
  expect(sent().slice(before)).toEqual([first]);
  platform.control.release(first);
  await expect.poll(() => sent().slice(before)).toEqual(loads);
  await expect(page.getByText('正在刷新')).toBeHidden();
  // games that failed to reload are not gone
  await expect(page.getByRole('button', { name: /雎岙/ }).first()).toBeVisible();
});

test('the markets tab opens products and the chat, or the games if the product list fails', async ({
  app,
  page,
  platform,
}) => {
  const lastScreen = () => openedScreens(platform).at(-1);
  const openMarkets = async () => {
    await app.open('Tabbar');
    await page.getByRole('tab', { name: '市场' }).tap();
  };
  await app.logIn('13400134000');
  await openMarkets();
  await page.getByRole('button', { name: '光域渲染' }).last().tap();
  await expect.poll(lastScreen).toBe('ProjectDetail');
  await app.back();
  await page.getByRole('button', { name: '模型体验中心' }).last().tap();
  await page.getByRole('button', { name: '去认证' }).tap();
  await expect.poll(lastScreen).toBe('AuthCenter');

  platform.control.answerNext('/app-permissions/list.json', { status: 503, times: 9 });
  await openMarkets();
  await page.getByRole('button', { name: '去玩游戏' }).tap();
  await expect.poll(lastScreen).toBe('GameList');
});
