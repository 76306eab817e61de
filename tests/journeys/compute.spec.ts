import type { Page } from '@playwright/test';
import { expect, test } from '../journey';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

const APPLY = '/user/compute/apply/apply';

test('QEL is applied for, quoted, and followed to the order that came of it', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open('Apply');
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
  // the platform acts, and its answer is lost: there is one application all the same
  await app.loseAnswer(APPLY);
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

test('an application that waits is cancelled once, in the list and in its detail', async ({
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
  await app.tells('取消成功');
  await expect(button(page, '取消申请')).toBeHidden();
  await expect(page.getByRole('alertdialog')).toBeHidden();
  await app.back();
  await expect(button(page, '600 QEL 用户已取消')).toBeVisible();
  expect(platform.control.requests(path)).toHaveLength(1);

  await page.getByRole('tab', { name: '超时取消' }).tap();
  await expect(button(page, '2000 QEL 超时取消')).toBeVisible();
  expect(platform.control.requests(page1).at(-1)?.body).toMatchObject({ status: 5, id: '' });
});

test('QEL moves to the other library and no further than there is', async ({
  app,
  page,
  platform,
}) => {
  const path = '/user-assets/trading/transfer-self';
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
  await app.loseAnswer(path);
  await button(page, '确认划转').dblclick();
  await app.tells('划转成功');
  await expect(sheet).toBeHidden();
  expect(platform.control.requests(path).map(({ body }) => body)).toEqual([
    { assetCode: 'QEL', direction: 1, amount: Number(available) },
  ]);
  await expect(button(page, /^划转 · /).first()).toBeDisabled();
});

test('a move that was carried out unheard is told of before the next one, also by an app that was killed', async ({
  app,
  page,
  platform,
}) => {
  const path = '/user-assets/trading/transfer-self';
  await app.logIn();
  await app.open('AccountDetails');
  const move = async () => {
    await button(page, /^划转 · /)
      .first()
      .tap();
    await page.getByLabel('请输入划转额度').fill('1');
    await button(page, '确认划转').tap();
  };
  await app.loseNetwork(path);
  await move();
  await expect(button(page, '确认划转')).toBeEnabled();
  await expect.poll(() => platform.control.requests(path)).toHaveLength(1);
  await page.context().setOffline(false);

  await app.open('AccountDetails');
  await move();
  const question = page.getByRole('alertdialog');
  await expect(question.getByText(/您上一次的提交已成功[^]*1 QEL/)).toBeVisible();
  await question.getByRole('button', { name: '取消' }).tap();
  await expect(button(page, '确认划转')).toBeEnabled();
  expect(platform.control.requests(path)).toHaveLength(1);
});

test('a half-typed product code is searched for by the return key only', async ({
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
