import type { Page } from '@playwright/test';
import { expect, test } from '../journey';
import { openPool } from '../flows';

const FENG = { projectId: '104', currencyPair: 'FENG/QEL' };
const ZHIX = { projectId: '101', currencyPair: 'ZHIX/QEL' };

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

test('the popovers at both ends of the queue stay within a small screen', async ({ app, page }) => {
  await page.setViewportSize({ width: 320, height: 640 });
  await app.logIn();
  await app.open('ProjectInfo', { params: ZHIX });
  await openPool(page);
  for (const [name, amount] of [
    [/^Daniel Koh\(/, '1,080 QEL'],
    [/^顾行舟\(/, '90 QEL'],
  ] as const) {
    await button(page, name).tap();
    const popover = page.getByText(amount);
    await expect(popover).toBeVisible();
    const { x = 0, width = 0 } = (await popover.boundingBox()) ?? {};
    expect(x).toBeGreaterThan(16);
    expect(x + width).toBeLessThan(304);
  }
  await page.getByText('消耗时从队首开始核销').tap();
  await expect(page.getByText('90 QEL')).toBeHidden();
});

test('the latest filter of a ledger counts, even if an earlier response arrives last', async ({
  app,
  page,
  platform,
}) => {
  const path = '/qel/pool/flow/page';
  const bodies = () => platform.control.requests(path).map(({ body }) => body);
  await app.logIn();
  await app.open('QelPoolDetailList', { params: { projectId: '101' } });
  await expect(page.getByText('+640 QEL')).toBeVisible();
  const all = { projectId: '101', userId: '', current: 1, size: 20 };
  expect(bodies()).toEqual([all]);

  platform.control.answerNext(path, { hold: true });
  await button(page, '方向').tap();
  const choice = page.getByRole('dialog');
  await choice.getByRole('button', { name: '转入' }).tap();
  await expect(choice).toHaveCount(0);
  await expect.poll(bodies).toHaveLength(2);
  await button(page, '转入').tap();
  await choice.getByRole('button', { name: '转出' }).tap();
  await expect(page.getByText('-151.17 QEL')).toBeVisible();
  platform.control.release(path);
  await expect(page.getByText('+640 QEL')).toBeHidden();
  await expect(page.getByText('-151.17 QEL')).toBeVisible();
  expect(bodies().slice(1)).toEqual([
    { ...all, type: 1 },
    { ...all, type: 2 },
  ]);

  await button(page, '搜索').tap();
  const field = page.getByLabel('请输入用户ID搜索');
  await field.fill(' 352017 ');
  await field.press('Enter');
  await expect.poll(bodies).toHaveLength(4);
  await field.fill('3520');
  await page.getByText('取消').tap();
  await expect.poll(bodies).toHaveLength(5);
  await expect(page.getByText('-151.17 QEL')).toBeVisible();
  expect(bodies().slice(3)).toEqual([
    { ...all, type: 2, userId: '352017' },
    { ...all, type: 2 },
  ]);
});

test('a project of the showcase is unlocked with one QEL Plus', async ({ app, page, platform }) => {
  const path = '/project/detail/qel-plus-unlock';
  const unlock = async () => {
    await button(page, '使用1 QEL Plus 解锁项目').tap();
    await button(page, '同意并确认').tap();
  };
  await app.logIn();
  platform.control.answerNext(path, { code: 500, msg: '系统繁忙' });
  await app.open('ProjectDetail', { params: { id: '101' } });
  const reload = page.getByRole('link', { name: '重新加载' });
  await reload.tap();
  await expect(reload).toBeHidden();
  await expect(button(page, '播放视频')).toBeDisabled();
  platform.control.answerNext(path, { code: 200, data: { unlocked: false } });
  await unlock();
  await expect(page.getByText('无法解锁项目，请稍后重试')).toBeVisible();
  await button(page, '我知道了').tap();

  await app.loseNetwork(path);
  await unlock();
  await app.shows('可能已经成功，请先查看记录');
  await page.context().setOffline(false);
  await app.loseAnswer(path);
  await unlock();
  await expect(page.getByText('恭喜项目解锁成功')).toBeVisible();
  await button(page, '进入项目').tap();
  await expect(button(page, '敬请期待')).toBeDisabled();
  await button(page, '查看白皮书').tap();
  await expect(page.frameLocator('iframe').getByText('二、QEL池')).toBeVisible();
});

test('the project page only requests data that exist at the current stage of the project', async ({
  app,
  page,
  platform,
}) => {
  const { control } = platform;
  const path = '/system/project/detail/104';
  await app.logIn();
  control.answerNext(path, { code: 500, msg: '系统繁忙' });
  await app.open('ProjectInfo', { params: { ...FENG, initialTab: 'roadmap' } });
  await expect(page.getByText('数据加载失败')).toBeVisible();
  const data = { id: '104', code: 'A-VERY-LONG-CODE', status: 3 };
  control.answerNext(path, { code: 200, data });
  await button(page, '重新加载').tap();
  await expect(page.getByText('未发布')).toBeVisible();
  await expect(page.getByText('A-VERY-LONG-COD...')).toBeVisible();
  await expect(page.getByRole('tab', { name: 'RoadMap' })).toHaveAttribute('aria-selected', 'true');
  await expect(button(page, '收藏')).toHaveCount(0);
  expect(control.requests('/market/getMarket24h')).toHaveLength(0);

  const overviewRequests = () => control.requests('/qel/pool/104/overview').length;
  expect(overviewRequests()).toBe(0);
  control.answerNext('/qel/pool/104/overview', { code: 500, msg: '系统繁忙' });
  await openPool(page);
  await page.getByRole('link', { name: '重新加载' }).tap();
  await expect(page.getByText('3,700')).toBeVisible();
  await page.getByRole('link', { name: '明细' }).tap();
  await expect(page.getByText('余量(QEL)').first()).toBeVisible();
  await app.back();
  await expect.poll(overviewRequests).toBe(3);
  expect(control.requests(path)).toHaveLength(2);
});

test('tapping a holding opens the page of its project', async ({ app, page, platform }) => {
  await app.logIn();
  await app.open('Tabbar');
  await page.getByRole('tab', { name: '我的' }).tap();
  await page.getByRole('tab', { name: 'AI Agent Token' }).tap();
  await page.getByRole('link', { name: /ZHIX/ }).tap();
  await expect(page.getByText('原始PoW总量')).toBeVisible();
  expect(platform.control.requests('/system/project/detail/101')).toHaveLength(1);
});
