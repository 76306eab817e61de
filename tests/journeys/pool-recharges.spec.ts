import type { Locator, Page } from '@playwright/test';
import { expect, test } from '../journey';
import { openPool } from '../flows';

const USER_ID = '1935480127650349057';
const FENG = { projectId: '104', currencyPair: 'FENG/QEL' };
const RECHARGE = '/qel/pool/recharge';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

/** Closes the keypad and waits until it is gone, since the keypad of the password has the same keys. */
const closeKeypad = async (sheet: Locator) => {
  const key = sheet.getByRole('button', { name: '确定' });
  await key.tap();
  await expect(key).toHaveCount(0);
};

/** Opens the recharge sheet of a project's pool. */
const openRecharge = async (page: Page) => {
  await openPool(page);
  await button(page, '立即充值').tap();
  const sheet = page.getByRole('dialog', { name: '充值' });
  const type = async (keys: string) => {
    await sheet.getByRole('button', { name: '请输入总额' }).tap();
    for (const key of keys) await sheet.getByRole('button', { name: key, exact: true }).tap();
    await closeKeypad(sheet);
  };
  return { sheet, type, confirm: sheet.getByRole('button', { name: '立即充值' }) };
};

test('a recharge shows in the queue and in the ledger of the pool', async ({
  app,
  page,
  platform,
}) => {
  const before = platform.control.balance(USER_ID);
  await app.logIn();
  await app.open('ProjectInfo', { params: FENG });
  const { sheet, type, confirm } = await openRecharge(page);
  await confirm.tap();
  await app.shows('请输入充值数量');
  await type('0.5');
  await confirm.tap();
  await app.shows('最小充值数量1QEL');

  await sheet.getByRole('button', { name: '请输入总额' }).tap();
  for (let place = 0; place < 3; place++) await button(page, '删除').tap();
  await app.press('12.5');
  await closeKeypad(sheet);
  await expect(sheet.getByText('12.5 QEL')).toBeVisible();
  await confirm.tap();
  platform.control.answerNext(RECHARGE, { code: 5012 });
  await app.press('000000');
  await expect(page.getByRole('alert').getByText('流转密码错误')).toBeVisible();
  await app.press('123456');
  await app.shows('已发起充值');

  await expect(sheet).toBeHidden();
  await expect(page.getByText('3,712.5', { exact: true })).toBeVisible();
  expect(platform.control.balance(USER_ID)).toBeCloseTo(before - 12.5, 8);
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

test('the slider never exceeds the balance, which is updated after a recharge with a lost response', async ({
  app,
  page,
  platform,
}) => {
  platform.control.credit(USER_ID, 0.00000999);
  const before = platform.control.balance(USER_ID);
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
  await app.shows('可能已经成功，请先查看记录');
  expect(platform.control.requests(RECHARGE)).toHaveLength(1);
  expect(platform.control.balance(USER_ID)).toBeCloseTo(before - most, 8);
  await expect(sheet.getByText('0.00000999 QEL')).toBeVisible();
});

test('a recharge can be sent again after it failed offline, but not without a question after a timeout', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open('ProjectInfo', { params: FENG });
  const { sheet, confirm } = await openRecharge(page);
  await sheet.getByRole('button', { name: '请输入总额' }).tap();
  await app.press('20');
  await closeKeypad(sheet);
  await page.context().setOffline(true);
  await confirm.tap();
  await app.press('123456');
  await app.shows('网络异常，请稍后重试');
  await page.context().setOffline(false);
  platform.control.answerNext(RECHARGE, { status: 504 });
  await confirm.tap();
  await app.press('123456');
  await expect.poll(() => platform.control.requests(RECHARGE)).toHaveLength(1);
  await expect(page.getByRole('dialog', { name: '流转密码' })).toBeHidden();

  // the platform may still be processing the request
  await confirm.tap();
  await app.press('123456');
  await expect(page.getByText(/可能已成功[^]*FENG · 20 QEL/)).toBeVisible();
  expect(platform.control.requests(RECHARGE)).toHaveLength(1);
  await button(page, '仍要提交').tap();
  await app.shows('已发起充值');
});

test('a recharge without a response is reported before the next one, and paid once', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  const recharge = async () => {
    await app.open('ProjectInfo', { params: FENG });
    const { type, confirm } = await openRecharge(page);
    await type('20');
    await confirm.tap();
    await app.press('123456');
  };
  await app.loseNetwork(RECHARGE);
  await recharge();
  await app.shows('可能已经成功，请先查看记录');
  // the queue is old until the network is back
  const sheet = page.getByRole('dialog', { name: '充值' });
  await sheet.getByRole('button', { name: '关闭' }).tap();
  await expect(sheet).toBeHidden();
  await page.context().setOffline(false);
  await page.getByRole('link', { name: '重新加载' }).last().tap();
  await expect(button(page, /^陈晓岚\(/)).toBeVisible();

  await recharge();
  await expect(page.getByText(/可能已成功[^]*FENG · 20 QEL/)).toBeVisible();
  expect(platform.control.requests(RECHARGE)).toHaveLength(1);

  // the app is closed while the next request is slow
  const sending = page.waitForRequest(`**${RECHARGE}`);
  await page.route(`**${RECHARGE}`, () => {}, { times: 1 });
  await button(page, '仍要提交').tap();
  await sending;
  await recharge();
  await expect(page.getByText(/可能已成功[^]*FENG · 20 QEL/)).toBeVisible();
  expect(platform.control.requests(RECHARGE)).toHaveLength(1);
});

test('a late response to a recharge does not clear the next amount', async ({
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
  await closeKeypad(sheet);
  platform.control.release(RECHARGE);
  await app.shows('已发起充值');
  await expect(sheet.getByText('205', { exact: true })).toBeVisible();
  await expect(confirm).toBeEnabled();
});
