import { expect, test } from '../journey';

const USER = '1935480127650349057';

test('a withdrawal is computed, asked for once, paid out and leaves the ledger', async ({
  app,
  page,
  platform,
}) => {
  const before = platform.control.balance(USER);
  await app.logIn();
  await app.open('Withdraw');
  await page.getByPlaceholder('请输入数量').fill('0200.555');
  await expect(page.getByPlaceholder('请输入数量')).toHaveValue('200.55');
  await page.getByRole('button', { name: '立即兑现' }).tap();
  const popup = page.getByRole('dialog', { name: '确认提现信息' });
  await expect(popup.getByText('陈晓岚 提现')).toBeVisible();
  await popup.getByRole('button', { name: '确认提现' }).dblclick();
  await app.tells('已提交提现申请');
  expect(platform.control.requests('/user/asset/withdrawal/detail/save')).toHaveLength(1);
  await expect(page.getByText('200.55 QEL').first()).toBeVisible();

  platform.control.reviewWithdrawal();
  expect(platform.control.balance(USER)).toBeCloseTo(before - 200.55, 8);
  await page.getByRole('button', { name: '查看详情' }).first().tap();
  await expect(page.getByRole('button', { name: '上传发票' })).toBeVisible();
});

test('an account to be paid on is added with a number that can be one', async ({ app, page }) => {
  await app.logIn();
  await app.open('WithdrawMethod');
  await page.getByRole('button', { name: '+ 新增提现方式' }).tap();
  await page.getByLabel('真实姓名').fill('陈晓岚');
  await page.getByLabel('账号').fill('12345678901');
  await page.getByRole('button', { name: '保存' }).tap();
  await app.tells('请输入正确的手机号');
  await page.getByLabel('账号').fill('13812345678');
  await page.getByRole('button', { name: '保存' }).tap();
  await app.tells('保存成功');
  await expect(page.getByText('138****5678')).toBeVisible();
});
