import type { Page } from '@playwright/test';
import { expect, test } from '../journey';

const LIST = '/roadmap/list/public/page';
const SAVE = '/roadmap/list/owner/choose/time';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

test('the roadmaps of a project can be reloaded, filtered and opened', async ({
  app,
  page,
  platform,
}) => {
  const project = { projectId: '101', currencyPair: 'ZHIX/QEL', initialTab: 'roadmap' } as const;
  const chip = (name: string) => page.getByRole('tab', { name, exact: true });
  await app.logIn();
  platform.control.answerNext(LIST, { code: 500, msg: '服务繁忙' });
  await app.open('ProjectInfo', { params: project });
  await button(page, '重新加载').tap();
  await expect(page.getByText('华东推理节点二期扩容')).toBeVisible();
  await expect(page.getByText('62.38%')).toBeVisible();

  // the cards stay when their filter cannot be loaded
  platform.control.answerNext(LIST, { code: 500, msg: '服务繁忙' });
  await chip('投票中').tap();
  await app.shows('服务繁忙');
  await expect(page.getByText('华东推理节点二期扩容')).toBeVisible();
  await page.getByRole('link', { name: '重新加载' }).tap();
  await expect(page.getByText('华东推理节点二期扩容')).toBeHidden();
  expect(platform.control.requests(LIST).at(-1)?.body).toMatchObject({
    projectId: '101',
    status: 3,
  });

  await button(page, '甘特图').tap();
  await expect(button(page, '今天')).toBeVisible();
  await button(page, '卡片').tap();
  await button(page, '去投票').first().tap();
  await expect(page.getByText('投票节点')).toBeVisible();
});

test('the timeline returns to today, retries a failed page and opens a roadmap', async ({
  app,
  page,
  platform,
}) => {
  const queries = () => platform.control.requests(LIST).map(({ body }) => body);
  await app.logIn();
  await app.open('RoadMapGanttChart', { params: { projectId: '101' } });
  await expect(button(page, '国产芯片适配路线图 尚未投票')).toBeInViewport();
  await button(page, '按月查看').tap();
  await page.getByRole('radio', { name: '按年查看' }).tap();
  const stage = button(page, '华东推理节点二期扩容 募集 62%');
  await expect(stage).toBeInViewport();

  // the button scrolls back to today
  await expect(async () => {
    // the chart ignores swipes while it is still scrolling to today
    await app.finger.swipe('left', { distance: 360, rest: 100 });
    await expect(stage).not.toBeInViewport({ timeout: 1_000 });
  }).toPass();
  await button(page, '今天').tap();
  await expect(stage).toBeInViewport();

  // the second page fails to load, and is requested again
  const secondPage = { current: 2, size: 20, projectId: '101' };
  const toEnd = () => app.finger.swipe('up', { distance: 600, duration: 100 });
  platform.control.answerNext(LIST, { code: 500, msg: '服务繁忙' });
  await expect(async () => {
    await toEnd();
    expect(queries()).toContainEqual(secondPage);
  }).toPass();
  await app.shows('服务繁忙');
  await expect(async () => {
    await app.finger.swipe('down', { distance: 100 });
    await toEnd();
    expect(queries().slice(1)).toEqual([secondPage, secondPage]);
  }).toPass();
  await expect(page.getByText('首批机房联网')).toBeAttached();

  await page.getByRole('tab', { name: '投票中', exact: true }).tap();
  await expect(page.getByText('首批机房联网')).toBeHidden();
  await button(page, /^面向中小模型团队.* 尚未募集$/).tap();
  await expect(page.getByText('投票进度')).toBeVisible();
});

test('the owner sets the durations after a shortfall, and can view them later', async ({
  app,
  page,
  platform,
}) => {
  const roadmapId = platform.control.roadmapAt(9);
  await app.logIn();
  await app.open('RoadMapDaysSetting', { params: { roadmapId, type: 1 } });
  await button(page, /^投票周期/).tap();
  await page.getByRole('radio', { name: '5 天' }).tap();

  const extension = page.getByLabel('延期募集天数', { exact: true });
  await extension.fill('999');
  await app.shows('延期募集天数不能超过上限 56 天，已自动调整为最大值');
  await expect(extension).toHaveValue('56');
  await button(page, '增加一天').tap();
  await expect(extension).toHaveValue('56');
  await extension.fill('');
  await extension.blur();
  await expect(extension).toHaveValue('1');
  await extension.fill('12');

  // the durations are saved, but the response is lost
  await app.loseAnswer(SAVE);
  await button(page, '确认').tap();
  await app.shows('设置成功');
  expect(platform.control.requests(SAVE).map(({ body }) => body)).toEqual([
    { roadmapId, type: 1, voteDaysCount: 5, foundDaysCount: 12 },
  ]);
  expect(platform.control.roadmapAt(10)).toBeTruthy();

  await app.open('RoadMapDaysSetting', { params: { roadmapId, type: 1, isPreview: true } });
  await expect(button(page, '投票周期 5 天')).toBeDisabled();
  await expect(extension).toHaveValue('12');

  // no defaults are shown if the saved durations fail to load
  platform.control.answerNext('/roadmap/app/creater/setting/history', { code: 500 });
  await app.open('RoadMapDaysSetting', { params: { roadmapId, type: 1, isPreview: true } });
  await expect(button(page, '投票周期 - 天')).toBeVisible();
  await expect(extension).toHaveValue('-');
});
