import { expect, test } from '../journey';

const SENDER = '1935480127650349057';
const RECIPIENT = '1935480127650349064';

test('QEL goes to another person once both have said yes', async ({ app, page, platform }) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const before = [SENDER, RECIPIENT].map(id => platform.control.balance(id));
  await app.logIn();
  await app.open('Transfer');
  await button('选择流转对象').tap();
  await page.getByLabel('输入昵称/用户名搜索').fill('13900139000');
  await page.getByRole('button', { name: /（王立）/ }).tap();
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).tap();

  await button('数额').tap();
  await app.press('100');
  await button('流转数量').tap();
  await app.press('12.5');
  await button('流转').tap();
  await button('确认流转').tap();
  const summary = page.getByRole('dialog', { name: '向 王立 流转' });
  await expect(summary.getByText('壹拾贰点伍 QEL')).toBeVisible();
  await summary.getByRole('button', { name: '确认流转' }).tap();
  await app.tells('请先同意用户协议');
  await summary.getByRole('checkbox').tap();
  await summary.getByRole('button', { name: '确认流转' }).tap();

  await app.press('000000');
  await expect(page.getByText('流转密码错误').first()).toBeVisible();
  await app.press('123456');
  await expect(page.getByText('流转请求提交成功')).toBeVisible();
  expect(platform.control.requests('/user/qel/transfer/apply/v2')).toHaveLength(2);

  platform.control.answerTransfer();
  await button('查看流转记录').tap();
  await page.getByRole('button', { name: /-12\.5/ }).tap();
  await button('确认流转').tap();
  await app.press('123456');
  await expect(page.getByText('上链中')).toBeVisible();
  await expect
    .poll(() => {
      platform.control.setTime(Date.now() + 10_000);
      return platform.control.balance(RECIPIENT);
    })
    .toBeCloseTo((before[1] ?? 0) + 12.5, 8);
  expect(platform.control.balance(SENDER)).toBeCloseTo((before[0] ?? 0) - 12.5, 8);
});

test('vouchers that do not fit are rejected with a reason, and nothing moves', async ({
  app,
  page,
  platform,
}) => {
  const before = platform.control.balance(SENDER);
  await app.logIn();
  await app.open('TransferRecord');
  await page.getByRole('tab', { name: '待二次确认' }).tap();
  await page.getByRole('button', { name: /-120/ }).tap();
  await page.getByRole('button', { name: '驳回', exact: true }).tap();
  await page.getByRole('button', { name: '确认驳回' }).tap();
  await app.tells('请输入驳回理由');
  await page.getByLabel('驳回理由').fill('金额不符');
  await page.getByRole('button', { name: '确认驳回' }).dblclick();
  await app.tells('驳回成功');
  await expect(page.getByText('驳回原因：金额不符')).toBeVisible();
  expect(platform.control.requests('/user/qel/transfer/reject')).toHaveLength(1);
  expect(platform.control.balance(SENDER)).toBe(before);
});
