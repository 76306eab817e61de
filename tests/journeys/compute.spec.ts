import type { Page } from '@playwright/test';
import { expect, test } from '../journey';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

const APPLY = '/user/compute/apply/apply';
const MOVE = '/user-assets/trading/transfer-self';

test('an application for QEL is sent once, quoted, and linked to its transfer', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open('Apply');
  await expect(page.getByText('- 元/QEL')).toBeVisible();
  await button(page, '确定').tap();
  await expect(page.getByText('请选择平台企业')).toBeVisible();
  await page.getByRole('combobox', { name: /平台企业/ }).tap();
  await page.getByLabel('搜索企业名称').fill('haiyu');
  await button(page, /^申请 · Haiyu/).tap();

  const amount = page.getByLabel('申请数量');
  await amount.fill('.');
  await expect(page.getByText('请正确输入申请数量')).toBeVisible();
  await amount.fill('100.555');
  await expect(page.getByText('132.73 元')).toBeVisible();
  await button(page, '确定').tap();
  const summary = page.getByRole('dialog', { name: '确认申请' });
  await summary.getByRole('button', { name: '确定' }).dblclick();
  await expect(page.getByText('算力申请提交成功')).toBeVisible();
  expect(platform.control.requests(APPLY).map(({ body }) => body)).toEqual([
    {
      enterpriseId: '503',
      applyAmount: 100.55,
      remark: '',
      exchangeRate: 1.32,
      applyTotalAmount: 132.73,
    },
  ]);

  await button(page, '查看申请记录').tap();
  await expect(button(page, '100.55 QEL 待企业审核')).toHaveCount(1);
  platform.control.quoteApplication(undefined, 1.4);
  await button(page, '100.55 QEL 待企业审核').tap();
  await expect(page.getByText('140.77 元')).toBeVisible();
  await button(page, '查看流转记录').tap();
  await expect(button(page, /Haiyu Compute 100\.55/)).toBeVisible();
});

test('a pending application is cancelled once, in its details and in the list', async ({
  app,
  page,
  platform,
}) => {
  const path = '/user/compute/apply/cancel';
  const page1 = '/user/compute/apply/page';
  platform.control.answerNext(page1, { code: 500, msg: '记录暂不可用' });
  await app.logIn();
  await app.open('ApplyRecords');
  await expect(page.getByText('记录暂不可用').last()).toBeVisible();
  await button(page, '重新加载').tap();
  await button(page, '600 QEL 待企业审核').tap();
  await button(page, '取消申请').tap();
  platform.control.answerNext(path, { hold: true });
  await button(page, '确定').dblclick();
  await expect.poll(() => platform.control.requests(path)).toHaveLength(1);
  platform.control.release(path);
  await app.shows('取消成功');
  await expect(button(page, '取消申请')).toBeHidden();
  await expect(page.getByRole('alertdialog')).toBeHidden();
  await app.back();
  await expect(button(page, '600 QEL 用户已取消')).toBeVisible();
  expect(platform.control.requests(path)).toHaveLength(1);

  await page.getByRole('tab', { name: '超时取消' }).tap();
  await expect(button(page, '2000 QEL 超时取消')).toBeVisible();
  expect(platform.control.requests(page1).at(-1)?.body).toMatchObject({ status: 5, id: '' });
});

test('if an application can no longer be cancelled, its details and the list show why', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open('ApplyRecords');
  await button(page, '600 QEL 待企业审核').tap();
  await button(page, '取消申请').tap();
  platform.control.quoteApplication();
  await button(page, '确定').tap();
  await expect(button(page, '查看流转记录')).toBeVisible();
  await expect(page.getByRole('alertdialog')).toBeHidden();
  await app.back();
  await expect(button(page, '600 QEL 已审核')).toBeVisible();
});

test('an application cancelled with a lost response is reported as outdated until it has reloaded', async ({
  app,
  page,
}) => {
  await app.logIn();
  await app.open('ApplyRecords');
  await button(page, '取消申请').tap();
  await app.loseNetwork('/user/compute/apply/cancel');
  await button(page, '确定').tap();
  const reload = page.getByRole('link', { name: '重新加载' });
  await expect(reload).toBeVisible();
  await page.context().setOffline(false);
  await reload.tap();
  await expect(button(page, '600 QEL 用户已取消')).toBeVisible();
});

test('applications can be filtered by company, even if the companies failed to load with the page', async ({
  app,
  page,
  platform,
}) => {
  const companies = '/user/compute/apply/enterprise/list';
  platform.control.answerNext(companies, { code: 500, msg: '系统繁忙' });
  await app.logIn();
  await app.open('ApplyRecords');
  await app.shows('系统繁忙');
  await button(page, '全部筛选').tap();
  await button(page, '选择企业').tap();
  await page.getByRole('radio', { name: 'Haiyu Compute' }).tap();
  await button(page, '查询').tap();
  await expect
    .poll(() => platform.control.requests('/user/compute/apply/page').at(-1)?.body)
    .toMatchObject({ enterpriseId: '503', enterpriseName: 'Haiyu Compute' });
});

test('QEL is transferred to the other library, up to the available balance', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open('AccountDetails');
  await button(page, /^划转 · /)
    .first()
    .tap();
  const field = page.getByLabel('请输入划转额度');
  const sheet = page.getByRole('dialog', { name: '划转' });
  const available = /可流转.*?([\d.]+) QEL/.exec((await sheet.textContent()) ?? '')?.[1] ?? '';
  await field.fill(String(Number(available) + 1));
  await expect(page.getByText(/最小划转额不低于0/)).toBeVisible();
  await expect(button(page, '确认划转')).toBeDisabled();
  await field.fill(available);
  await button(page, '确认划转').dblclick();
  await app.shows('划转成功');
  await expect(sheet).toBeHidden();
  expect(platform.control.requests(MOVE).map(({ body }) => body)).toEqual([
    { assetCode: 'QEL', direction: 1, amount: Number(available) },
  ]);
  await expect(button(page, /^划转 · /).first()).toBeDisabled();
});

test('after a lost response and a restart, the next transfer needs a confirmation', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open('AccountDetails');
  const move = async () => {
    await button(page, /^划转 · /)
      .first()
      .tap();
    await page.getByLabel('请输入划转额度').fill('1');
    await button(page, '确认划转').tap();
  };
  await app.loseNetwork(MOVE);
  await move();
  await expect(button(page, '确认划转')).toBeEnabled();
  await expect.poll(() => platform.control.requests(MOVE)).toHaveLength(1);
  await page.context().setOffline(false);

  await app.open('AccountDetails');
  await move();
  const question = page.getByRole('alertdialog');
  await expect(question.getByText(/可能已成功[^]*1 QEL/)).toBeVisible();
  await question.getByRole('button', { name: '取消' }).tap();
  await expect(button(page, '确认划转')).toBeEnabled();
  expect(platform.control.requests(MOVE)).toHaveLength(1);
});

test('after a lost response, the sheet shows the new balance or offers to load it', async ({
  app,
  page,
}) => {
  await app.logIn();
  await app.open('AccountDetails');
  await button(page, '划转 · 固定词元库').tap();
  const sheet = page.getByRole('dialog', { name: '划转' });
  const balance = async () =>
    Number(/可流转([\d.]+) QEL/.exec((await sheet.textContent()) ?? '')?.[1]);
  const before = await balance();
  await page.getByLabel('请输入划转额度').fill('1000');
  await app.loseAnswer(MOVE);
  await button(page, '确认划转').tap();
  await expect.poll(balance).toBeCloseTo(before - 1000, 5);

  await app.loseNetwork(MOVE);
  await button(page, '确认划转').tap();
  await button(page, '仍要提交').tap();
  const reload = sheet.getByRole('link', { name: '重新加载' });
  await expect(reload).toBeVisible();
  await page.context().setOffline(false);
  await reload.tap();
  await expect.poll(balance).toBeCloseTo(before - 2000, 5);
  await expect(reload).toBeHidden();
});

test('a transfer without a response is reported before the next one, also in the other direction', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open('AccountDetails');
  const move = async (library: string) => {
    await button(page, `划转 · ${library}`).tap();
    await page.getByLabel('请输入划转额度').fill('1000');
    await button(page, '确认划转').tap();
  };
  await app.loseRequest(MOVE);
  await move('固定词元库');
  await expect(page.getByText(/可能已经成功，请先查看记录/)).toBeVisible();
  await button(page, '取消').tap();
  await expect(button(page, '确认划转')).toBeHidden();

  // consent to the opposite direction does not cover the lost one, which is then repeated
  for (const library of ['流通词元库', '固定词元库']) {
    await move(library);
    await button(page, '仍要提交').tap();
    await app.shows('划转成功');
    // otherwise, the next message could not be told from this one
    await expect(page.getByText('划转成功')).toBeHidden();
    await expect(button(page, '确认划转')).toBeHidden();
  }
  const sent = platform.control.requests(MOVE).map(({ body }) => body);
  expect(sent).toEqual([2, 1].map(direction => ({ assetCode: 'QEL', direction, amount: 1000 })));
});

test('after a lost response, the next application needs a confirmation; a late response keeps the open form', async ({
  app,
  page,
  platform,
}) => {
  const params = { enterpriseId: '503', enterpriseName: 'Haiyu Compute', exchangeRate: 1.32 };
  const amount = page.getByLabel('申请数量');
  const summary = page.getByRole('dialog', { name: '确认申请' });
  const apply = async (quantity: string) => {
    await amount.fill(quantity);
    await button(page, '确定').tap();
    await summary.getByRole('button', { name: '确定' }).tap();
  };
  const sent = () =>
    platform.control
      .requests(APPLY)
      .map(({ body }) => (body as { applyAmount: number }).applyAmount);
  await app.logIn();
  await app.open('Apply', { params });
  await app.loseNetwork(APPLY);
  await apply('100');
  await expect(page.getByText(/可能已经成功，请先查看记录/)).toBeVisible();
  await page.context().setOffline(false);

  await app.open('Apply', { params });
  await apply('200');
  const question = page.getByRole('alertdialog');
  await expect(question.getByText(/可能已成功[^]*Haiyu Compute · 100 QEL/)).toBeVisible();
  expect(sent()).toEqual([100]);
  platform.control.answerNext(APPLY, { hold: true });
  await question.getByRole('button', { name: '仍要提交' }).tap();
  await expect.poll(sent).toEqual([100, 200]);
  await expect(question).toBeHidden();

  // the user has started another application when the response arrives
  await summary.getByRole('button', { name: '关闭' }).tap();
  await expect(summary).toBeHidden();
  await amount.fill('300');
  platform.control.release(APPLY);
  await app.shows('已提交申请');
  await apply('300');
  await expect(page.getByText('算力申请提交成功')).toBeVisible();
  expect(sent()).toEqual([100, 200, 300]);
});

test('the return key searches for a product code, leaving the field does not', async ({
  app,
  page,
  platform,
}) => {
  const path = '/user/assets/pow/detail/page';
  await app.logIn();
  await app.open('PowDetails');
  await button(page, '搜索').tap();
  const field = page.getByPlaceholder('输入项目代码搜索');
  await field.fill('ZH');
  await field.blur();
  await field.fill('ZHIX');
  await field.press('Enter');
  const codes = () => platform.control.requests(path).map(({ body }) => body);
  await expect
    .poll(codes)
    .toEqual(['', 'ZHIX'].map(assetCode => expect.objectContaining({ assetCode })));
});
