import type { Locator, Page } from '@playwright/test';
import { expect, test } from '../journey';

const READY = '1935480127650349057';
const FENG = { projectId: '104', currencyPair: 'FENG/QEL' };
const ZHIX = { projectId: '101', currencyPair: 'ZHIX/QEL' };
const RECHARGE = '/qel/pool/recharge';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

/** Ends the typing; the next keypad has the same keys. */
const putAway = async (sheet: Locator) => {
  const key = sheet.getByRole('button', { name: '确定' });
  await key.tap();
  await expect(key).toHaveCount(0);
};

/** The tabs come up with the page: a finger waits until they are there. */
const openPool = async (page: Page) => {
  const tab = page.getByRole('tab', { name: '项目QEL池' });
  await expect(async () => {
    await tab.tap();
    await expect(tab).toHaveAttribute('aria-selected', 'true', { timeout: 1000 });
  }).toPass();
};

/** To the pool of a project, and to the sheet that pays into it. */
const openRecharge = async (page: Page) => {
  await openPool(page);
  await button(page, '立即充值').tap();
  const sheet = page.getByRole('dialog', { name: '充值' });
  const type = async (keys: string) => {
    await sheet.getByRole('button', { name: '请输入总额' }).tap();
    for (const key of keys) await sheet.getByRole('button', { name: key, exact: true }).tap();
    await putAway(sheet);
  };
  return { sheet, type, confirm: sheet.getByRole('button', { name: '立即充值' }) };
};

test('somebody pays into a pool, and finds it in the queue and in the ledgers', async ({
  app,
  page,
  platform,
}) => {
  const before = platform.control.balance(READY);
  await app.logIn();
  await app.open('ProjectInfo', { params: FENG });
  const { sheet, type, confirm } = await openRecharge(page);
  await confirm.tap();
  await app.tells('请输入充值数量');
  await type('0.5');
  await confirm.tap();
  await app.tells('最小充值数量1QEL');

  await sheet.getByRole('button', { name: '请输入总额' }).tap();
  for (let place = 0; place < 3; place++) await button(page, '删除').tap();
  await app.press('12.5');
  await putAway(sheet);
  await expect(sheet.getByText('12.5 QEL')).toBeVisible();
  await confirm.tap();
  platform.control.answerNext(RECHARGE, { code: 5012 });
  await app.press('000000');
  await expect(page.getByRole('alert').getByText('流转密码错误')).toBeVisible();
  await app.press('123456');
  await app.tells('已发起充值');

  await expect(sheet).toBeHidden();
  await expect(page.getByText('3,712.5', { exact: true })).toBeVisible();
  expect(platform.control.balance(READY)).toBeCloseTo(before - 12.5, 8);
  expect(platform.control.requests(RECHARGE).at(-1)?.body).toMatchObject({
    amount: 12.5,
    rechargeType: 1,
  });
  await button(page, /^陈晓岚\(/).tap();
  await expect(page.getByText('12.5 QEL')).toBeVisible();
  await page.getByRole('link', { name: '全部队列' }).tap();
  await expect(page.getByText('您当前有1笔充值在排队')).toBeVisible();
  await expect(page.getByText('您最早一笔充值，前方排队1单')).toBeVisible();
  await app.back();
  await page.getByRole('link', { name: '明细' }).tap();
  await expect(page.getByText('+12.5 QEL')).toBeVisible();
});

test('a recharge whose answer is lost is paid once, and a slider never asks for more than there is', async ({
  app,
  page,
  platform,
}) => {
  platform.control.credit(READY, 0.00000999);
  const before = platform.control.balance(READY);
  await app.logIn();
  await app.open('ProjectInfo', { params: FENG });
  const { sheet, confirm } = await openRecharge(page);
  const slider = sheet.getByRole('slider');
  const { width = 0, height = 0 } = (await slider.boundingBox()) ?? {};
  await slider.tap({ position: { x: width - 12, y: height / 2 } });
  await expect(sheet.getByText('44383.37000999 QEL')).toBeVisible();
  const most = 44_383.37;
  await expect(sheet.getByText(`${most} QEL`, { exact: true })).toBeVisible();

  await app.loseAnswer(RECHARGE);
  await confirm.tap();
  await app.press('123456');
  await app.tells('已发起充值');
  expect(platform.control.requests(RECHARGE)).toHaveLength(1);
  expect(platform.control.balance(READY)).toBeCloseTo(before - most, 8);
  await expect(sheet).toHaveCount(0);
  // what is left is known to the next recharge
  await button(page, '立即充值').tap();
  await expect(sheet.getByText('0.00000999 QEL')).toBeVisible();
});

test('a recharge that a phone without a network could not send is sent when it is back', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open('ProjectInfo', { params: FENG });
  const { sheet, confirm } = await openRecharge(page);
  await sheet.getByRole('button', { name: '请输入总额' }).tap();
  await app.press('20');
  await putAway(sheet);
  await page.context().setOffline(true);
  await confirm.tap();
  await app.press('123456');
  await app.tells('网络异常，请稍后重试');
  await page.context().setOffline(false);
  await confirm.tap();
  await app.press('123456');
  await app.tells('已发起充值');
  expect(platform.control.requests(RECHARGE)).toHaveLength(1);
});

test('an unanswered recharge is reported before the next one, and paid once', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  const recharge = async () => {
    await app.open('ProjectInfo', { params: FENG });
    const { sheet, type, confirm } = await openRecharge(page);
    await type('20');
    await confirm.tap();
    await app.press('123456');
    return sheet;
  };
  await app.loseNetwork(RECHARGE);
  await recharge();
  await app.tells('可能已经成功，请先查看记录');
  await page.context().setOffline(false);

  const sheet = await recharge();
  await expect(page.getByText(/您上一次的提交已成功[^]*FENG · 20 QEL/)).toBeVisible();
  await page.getByRole('alertdialog').getByRole('button', { name: '取消' }).tap();
  // the balance after the first recharge
  await expect(sheet.getByText('44363.37 QEL')).toBeVisible();
  expect(platform.control.requests(RECHARGE)).toHaveLength(1);
});

test('neither a wrong password nor an investment passes for a recharge of the same amount', async ({
  app,
  page,
  platform,
}) => {
  const { actAs, balance, requests, roadmapAt } = platform.control;
  const before = balance(READY);
  await app.logIn();
  await app.open('ProjectInfo', { params: ZHIX });
  const { type, confirm } = await openRecharge(page);
  await type('20');
  await confirm.tap();
  await app.press('000000');
  await expect(page.getByText('流转密码错误').first()).toBeVisible();

  const roadmapId = roadmapAt(7);
  const consent = { scrolledToEnd: true, checked: true, source: 'app', roadmapId };
  await actAs(READY, 'POST', '/roadmap/list/recruitment-consent/ack', consent);
  await actAs(READY, 'POST', '/roadmap/list/recruitment', { roadmapId, amount: 20 });
  expect(balance(READY)).toBeCloseTo(before - 20, 8);
  await app.press('123456');
  await app.tells('已发起充值');
  expect(balance(READY)).toBeCloseTo(before - 40, 8);
  expect(requests(RECHARGE)).toHaveLength(2);
});

test('a late answer to a recharge leaves the next amount as it is', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open('ProjectInfo', { params: FENG });
  const { sheet, type, confirm } = await openRecharge(page);
  await type('20');
  await confirm.tap();
  platform.control.answerNext(RECHARGE, { hold: true });
  await app.press('123456');
  await expect.poll(() => platform.control.requests(RECHARGE)).toHaveLength(1);
  await page.getByRole('dialog').last().getByRole('button', { name: '关闭' }).tap();
  await expect(page.getByRole('dialog')).toHaveCount(1);
  await sheet.getByRole('button', { name: '请输入总额' }).tap();
  await app.press('5');
  await putAway(sheet);
  platform.control.release(RECHARGE);
  await app.tells('已发起充值');
  await expect(sheet.getByText('205', { exact: true })).toBeVisible();
  await expect(confirm).toBeEnabled();
});

test('the queue names its entries at either end of a small phone', async ({ app, page }) => {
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

test('a ledger follows its newest filters only', async ({ app, page, platform }) => {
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

test('one QEL Plus opens a project that is presented', async ({ app, page, platform }) => {
  const path = '/project/detail/qel-plus-unlock';
  const unlock = async () => {
    await button(page, '使用1 QEL Plus 解锁项目').tap();
    await button(page, '同意并确认').tap();
  };
  await app.logIn();
  await app.open('ProjectDetail', { params: { id: '101' } });
  await expect(button(page, '播放视频')).toBeDisabled();
  platform.control.answerNext(path, { code: 200, data: { unlocked: false } });
  await unlock();
  await expect(page.getByText('无法解锁项目，请稍后重试')).toBeVisible();
  await button(page, '我知道了').tap();

  await app.loseNetwork(path);
  await unlock();
  await app.tells('可能已经成功，请先查看记录');
  await page.context().setOffline(false);
  await app.loseAnswer(path);
  await unlock();
  await expect(page.getByText('恭喜项目解锁成功')).toBeVisible();
  await button(page, '进入项目').tap();
  await expect(button(page, '敬请期待')).toBeDisabled();
  await button(page, '查看白皮书').tap();
  await expect(page.frameLocator('iframe').getByText('二、QEL池')).toBeVisible();
});

test('a project is read as its state allows', async ({ app, page, platform }) => {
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

  const readings = () => control.requests('/qel/pool/104/overview').length;
  expect(readings()).toBe(0);
  control.answerNext('/qel/pool/104/overview', { code: 500, msg: '系统繁忙' });
  await openPool(page);
  await page.getByRole('link', { name: '重新加载' }).tap();
  await expect(page.getByText('3,700')).toBeVisible();
  await page.getByRole('link', { name: '明细' }).tap();
  await expect(page.getByText('余量(QEL)').first()).toBeVisible();
  await app.back();
  await expect.poll(readings).toBe(3);
  expect(control.requests(path)).toHaveLength(2);
});

test('somebody reads about a project whose product they hold', async ({ app, page, platform }) => {
  await app.logIn();
  await app.open('Tabbar');
  await page.getByRole('tab', { name: '我的' }).tap();
  await page.getByRole('tab', { name: 'AI Agent Token' }).tap();
  await page.getByRole('link', { name: /ZHIX/ }).tap();
  await expect(page.getByText('原始PoW总量')).toBeVisible();
  expect(platform.control.requests('/system/project/detail/101')).toHaveLength(1);
});
