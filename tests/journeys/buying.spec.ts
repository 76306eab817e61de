import type { Page } from '@playwright/test';
import type { Platform } from '../../platform/server';
import { expect, test } from '../journey';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

const BUYER = '1935480127650349057';
const balance = (platform: Platform) => platform.control.balance(BUYER);

test('somebody buys QEL through Alipay, sees the order credited and finds it in the ledger', async ({
  app,
  page,
  platform,
}) => {
  const before = balance(platform);
  await app.logIn();
  await app.open('RechargePage', { simulate: { alipay: '9000' } });
  await button(page, '立即买入').tap();
  await app.tells('请输入数量');
  await expect(page.getByText(`当前余量：${before.toFixed(2)}`)).toBeVisible();
  await button(page, '500').tap();
  await expect(page.getByText('510.00')).toBeVisible();

  await button(page, '立即买入').dblclick();
  await expect(page.getByText('￥510')).toBeVisible();
  await button(page, '确认买入').tap();
  await app.tells('流转成功');
  expect(balance(platform)).toBeCloseTo(before + 500, 8);
  expect(platform.control.requests('/user/recharge/order/save')).toHaveLength(1);

  await app.open('PaymentDetailList');
  await expect(page.getByText('算力购买').first()).toBeVisible();
  await expect(page.getByText('500', { exact: true }).first()).toBeVisible();
});

test('an order that was left in Alipay can be paid later, another one is cancelled', async ({
  app,
  page,
  platform,
}) => {
  const before = balance(platform);
  await app.logIn();
  for (const amount of ['200', '1000']) {
    await app.open('RechargePage', { simulate: { alipay: '6001' } });
    await page.getByRole('button', { name: amount, exact: true }).tap();
    await button(page, '立即买入').tap();
    await button(page, amount === '200' ? '确认买入' : /^取消$/)
      .first()
      .tap();
    await expect(page.getByText(`${amount} QEL`, { exact: true }).first()).toBeVisible();
  }
  expect(balance(platform)).toBe(before);

  await app.open('RechargeList', { simulate: { alipay: '9000' } });
  await button(page, '取消').first().tap();
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).tap();
  await app.tells('订单已取消');
  await button(page, '继续流转').tap();
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).tap();
  await app.tells('流转成功');
  await expect(button(page, '继续流转')).toBeHidden();
  expect(balance(platform)).toBeCloseTo(before + 200, 8);
});

test('a purchase in the App Store counts once, also when the app ended before it was reported', async ({
  app,
  page,
  platform,
}) => {
  const before = balance(platform);
  await app.logIn();
  await app.open('RechargeIAP', { os: 'ios', simulate: { store: 'silent' } });
  await button(page, /^40 份/).tap();
  await button(page, '确认并立即流转¥6.00').tap();
  // the store remembers the payment
  await expect
    .poll(() => page.evaluate(() => localStorage.getItem('simulated-store') ?? ''))
    .toContain('qel_6');

  // paid, but nobody was there to hear it; the platform refuses the first report, not the second
  platform.control.answerNext('/appleOrder/updateOrder', { code: 500, msg: '请稍后' });
  await app.open('RechargeIAP', { os: 'ios', simulate: { store: 'paid' } });
  await expect(page.getByText('您有一笔待处理的订单已自动完成')).toBeVisible();
  await button(page, '知道了').tap();
  expect(balance(platform)).toBeCloseTo(before + 6, 8);

  await button(page, /^39 份\s*18/).tap();
  await button(page, '确认并立即流转¥18.00').dblclick();
  await expect.poll(() => balance(platform)).toBeCloseTo(before + 24, 8);
  expect(platform.control.requests('/appleOrder/createOrder')).toHaveLength(2);
});
