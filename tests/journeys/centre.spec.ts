import type { Page } from '@playwright/test';
import { expect, test } from '../journey';
import { openedScreens } from '../flows';

const openCentre = async (page: Page) => page.getByRole('tab', { name: '我的' }).tap();

test('the account card shows each balance separately, and only the operations enabled on the server', async ({
  app,
  page,
  platform,
}) => {
  platform.control.setSwitches({ withdrawal: false });
  await app.logIn();
  await app.open('Tabbar');
  await openCentre(page);
  await expect(page.getByRole('button', { name: '买入' })).toBeVisible();
  await expect(page.getByRole('button', { name: '流转', exact: true })).toBeHidden();

  await page.getByRole('button', { name: '显示余额' }).tap();
  await expect(page.getByText('****')).toBeHidden();
  await page.getByRole('tab', { name: 'AI Agent Token' }).tap();
  await expect(page.getByText('****')).toBeVisible();
  await expect(page.getByText('数据产品(4)')).toBeVisible();
  await page.getByRole('tab', { name: '算力账户' }).tap();
  await expect(page.getByText('****')).toBeHidden();

  platform.control.setSwitches({ recharge: false, withdrawal: true });
  await page.getByRole('button', { name: '明细' }).tap();
  await expect.poll(() => openedScreens(platform).at(-1)).toBe('ComputeRecords');
  await page.goBack();
  await expect(page.getByRole('button', { name: '流转', exact: true })).toBeVisible();
  await expect(page.getByRole('button', { name: '买入' })).toBeHidden();
});

test('an operation that failed to load appears without moving the others', async ({
  app,
  page,
  platform,
}) => {
  const path = '/system/withdrawal/config/get';
  const reload = page.getByRole('button', { name: '重新加载' });
  const ledger = page.getByRole('button', { name: '明细' });
  platform.control.answerNext(path, { status: 503 });
  await app.logIn();
  await app.open('Tabbar');
  await openCentre(page);
  await expect(reload).toBeVisible();
  platform.control.answerNext(path, { hold: true });
  await reload.tap();
  await expect(reload).toBeHidden();
  const place = await ledger.boundingBox();
  platform.control.release(path);
  await expect(page.getByRole('button', { name: '流转', exact: true })).toBeVisible();
  expect(await ledger.boundingBox()).toEqual(place);
});

test('holdings from all pages are listed and counted', async ({ app, page, platform }) => {
  for (let place = 1; place <= 23; place++) {
    platform.control.credit('', place, { asset: `TOK${place}`, library: 'circulation' });
  }
  await app.logIn();
  await app.open('Tabbar');
  await openCentre(page);
  await page.getByRole('tab', { name: 'AI Agent Token' }).tap();
  await expect(page.getByText('数据产品(27)')).toBeVisible();
  await page.getByRole('button', { name: '全部发行' }).tap();
  await page.getByRole('button', { name: '我发行的' }).tap();
  await expect(page.getByText('TOK23')).toBeHidden();
});

test('unverified users are sent to the identity verification', async ({ app, page, platform }) => {
  await app.logIn('13400134000');
  await app.open('Tabbar');
  await openCentre(page);
  await expect(page.getByText('未认证')).toBeVisible();
  await page.getByRole('button', { name: '申请' }).first().tap();
  await app.shows('请先进行用户认证');
  await page.getByRole('button', { name: '立即认证' }).tap();
  await expect.poll(() => openedScreens(platform).at(-1)).toBe('AuthCenter');
});

test('a new user gets verified and buys; the purchase shows in the balance and the ledger', async ({
  app,
  page,
  platform,
}) => {
  const account = '13700137001';
  await app.open();
  await page.getByRole('button', { name: '同意', exact: true }).tap();
  await app.open('Register', { params: { type: 'phone', account, areaCode: 86 } });
  await page.getByRole('button', { name: '获取验证码' }).tap();
  await expect(page.getByRole('button', { name: /^\d+s 重新发送$/ })).toBeVisible();
  await page.getByLabel('短信验证码').fill(platform.control.sentCode(account));
  await page.getByLabel('密码', { exact: true }).fill('secret-1');
  await page.getByLabel('确认密码').fill('secret-1');
  await page.getByRole('button', { name: '注册' }).tap();
  await page.getByRole('button', { name: '跳过' }).tap();
  const welcome = page.getByRole('alertdialog', { name: '欢迎来到 Varnel' });
  await welcome.getByRole('button').tap();
  await expect(page.getByText('仅需2-5分钟即可认证您的身份')).toBeVisible();

  await platform.control.actAs(account, 'POST', '/app/user/certificate/save', { name: '林晚' });
  platform.control.review(account);
  await app.open('Tabbar', { simulate: { alipay: '9000' } });
  await expect(welcome).toBeHidden();
  await openCentre(page);
  await page.getByRole('button', { name: '显示余额' }).tap();
  await page.getByRole('button', { name: '买入' }).tap();
  await expect(async () => {
    // amounts are only accepted once the balance is loaded
    await page.getByRole('button', { name: '500', exact: true }).tap();
    await expect(page.getByText('510.00')).toBeVisible({ timeout: 1000 });
  }).toPass({ timeout: 30_000 });
  await page.getByRole('button', { name: '立即买入' }).tap();
  await page.getByRole('button', { name: '确认买入' }).tap();
  await app.shows('流转成功');
  await app.back();
  await expect(page.getByText('500', { exact: true })).toBeVisible();
  await app.open('PaymentDetailList');
  await expect(page.getByText('算力购买').first()).toBeVisible();
});
