import type { Route } from '@playwright/test';
import { expect, test } from '../journey';

const BUYER = '1935480127650349057';

test('paying a merchant order needs the transfer password and reduces the balance by its price', async ({
  app,
  page,
  platform,
}) => {
  const before = platform.control.balance(BUYER);
  const order = platform.control.placeMerchantOrder({ amount: 120.5 });
  await app.logIn();
  // the user need not wait for the position
  await app.open('Payment', { params: order, simulate: { position: 'searching' } });
  const popup = page.getByRole('dialog', { name: '请输入流转密码' });
  await expect(popup.getByText('梧桐书店')).toBeVisible();
  await expect(popup.getByText('正在获取位置...')).toBeVisible();
  await expect(page.locator('html')).toHaveAttribute('data-secret');

  await app.press('000000');
  await expect(popup.getByText('流转密码错误')).toBeVisible();
  expect(platform.control.balance(BUYER)).toBe(before);

  platform.control.answerNext('/qel/qelPay/confirmPay', { code: 3500, msg: '需要验证码' });
  await app.press('123456');
  const totp = page.getByRole('dialog', { name: '请输入TOTP验证码' });
  await totp.getByRole('button', { name: '关闭' }).tap();
  await expect(popup.getByText('本次未提交')).toBeVisible();
  await expect(totp).toBeHidden();

  await app.press('123456');
  await expect(page.getByText('正在查询流转结果...')).toBeVisible();
  await expect(page.getByText('流转成功', { exact: true })).toBeVisible();
  expect(platform.control.balance(BUYER)).toBeCloseTo(before - 120.5, 8);
  const sent = platform.control.requests('/qel/qelPay/confirmPay');
  expect(JSON.stringify(sent)).not.toContain('123456');
  expect(sent.at(-1)?.body).toMatchObject({ longitude: '', latitude: '' });
});

test('closing the cashier over a game asks for confirmation, and cancels an order whose payment was not sent', async ({
  app,
  page,
  platform,
}) => {
  const before = platform.control.balance(BUYER);
  await app.logIn();
  await app.open('UnityWebGL');
  const game = page.frameLocator('iframe');
  // the game shows an alert when it has loaded
  await page.getByRole('button', { name: '确定' }).tap();
  await game.getByRole('button', { name: '更多功能' }).tap();
  await game.getByRole('button', { name: '174 payment' }).tap();
  const popup = page.getByRole('dialog', { name: '请输入流转密码' });
  await popup.getByRole('button', { name: '关闭' }).tap();
  const question = page.getByRole('alertdialog', { name: '是否放弃本次付款' });
  await question.getByRole('button', { name: '继续付款' }).tap();
  await expect(question).toBeHidden();
  await expect(popup).toBeVisible();

  const loseNetworkFirst = async (route: Route) => {
    const response = await route.fetch();
    await page.context().setOffline(true);
    await route.fulfill({ response });
  };
  await page.route('**/getPublicRsaKey', loseNetworkFirst, { times: 1 });
  await app.press('123456');
  await expect(popup.getByText('网络异常，请稍后重试')).toBeVisible();
  await popup.getByRole('button', { name: '关闭' }).tap();
  await question.getByRole('button', { name: '放弃' }).tap();
  await expect(popup).toBeHidden();
  await expect(game.getByText('error:用户取消支付').first()).toBeVisible();
  expect(platform.control.balance(BUYER)).toBe(before);
});

test('a payment with a lost response shows as paid, and closing the cashier drops a just typed password', async ({
  app,
  page,
  platform,
}) => {
  const before = platform.control.balance(BUYER);
  const order = platform.control.placeMerchantOrder({ amount: 20 });
  await page.clock.install();
  await app.logIn();
  await app.open('Payment', { params: order });
  const popup = page.getByRole('dialog', { name: '请输入流转密码' });
  await expect(popup).toBeVisible();

  // a complete password is submitted after a short delay
  await app.stopTime();
  await page.clock.runFor(1000);
  await app.press('123456');
  await popup.getByRole('button', { name: '关闭' }).tap();
  await page.clock.runFor(1000);
  await page.clock.resume();
  await page.getByRole('button', { name: '继续付款' }).tap();
  expect(platform.control.requests('/qel/system/config/getPublicRsaKey')).toEqual([]);

  await app.loseAnswer('/qel/qelPay/confirmPay');
  await app.press('123456');
  await expect(page.getByText('流转成功', { exact: true })).toBeVisible();
  expect(platform.control.balance(BUYER)).toBeCloseTo(before - 20, 8);
  expect(platform.control.requests('/qel/qelPay/confirmPay')).toHaveLength(1);
});

test('the game is notified when a link closes the cashier', async ({ app, page }) => {
  await app.logIn();
  await app.open('UnityWebGL');
  const game = page.frameLocator('iframe');
  await page.getByRole('button', { name: '确定' }).tap();
  await game.getByRole('button', { name: '更多功能' }).tap();
  await game.getByRole('button', { name: '174 payment' }).tap();
  const popup = page.getByRole('dialog', { name: '请输入流转密码' });
  await expect(popup).toBeVisible();
  await app.follow('rudodedidodiz://openApp?type=faq&id=7');
  await expect(popup).toBeHidden();
  // the linked page covers the game
  await expect(page.locator('iframe')).toBeHidden();
  // not `app.back()`, which the cashier still handles while it slides out
  await page.getByRole('button', { name: '返回' }).first().tap();
  await expect(game.getByText('error:用户取消支付').first()).toBeVisible();
});

test('a game never receives "cancelled" for an order that may be paid', async ({
  app,
  page,
  platform,
}) => {
  const path = '/qel/qelPay/confirmPay';
  const before = platform.control.balance(BUYER);
  await app.logIn();
  await app.open('UnityWebGL');
  const game = page.frameLocator('iframe');
  await page.getByRole('button', { name: '确定' }).tap();
  await game.getByRole('button', { name: '更多功能' }).tap();
  const pay = game.getByRole('button', { name: '174 payment' });
  const popup = page.getByRole('dialog', { name: '请输入流转密码' });
  const replies = game.getByText(/← 174/);

  // outcome unknown
  await pay.tap();
  await app.loseNetwork(path);
  await app.press('123456');
  await expect(popup.getByText('可能已经成功，请先查看记录')).toBeVisible();
  await popup.getByRole('button', { name: '关闭' }).tap();
  await page.getByRole('button', { name: '放弃' }).tap();
  await expect(replies).toHaveText(['← 174 {}']);

  // paid
  await page.context().setOffline(false);
  await pay.tap();
  await expect(page.getByText('流转成功', { exact: true })).toBeVisible();
  await page.getByRole('button', { name: '返回' }).last().tap();
  await expect(pay).toBeVisible();
  await expect(replies).toHaveText([/"orderStatus":"S"/, '← 174 {}']);
  expect(platform.control.balance(BUYER)).toBeCloseTo(before - 88, 8);

  // paid while a link closes the cashier
  const order = platform.control.placeMerchantOrder({ amount: 5 });
  await game.locator('body').evaluate((_, message) => {
    window.parent.postMessage(JSON.stringify({ action: 174, message }), '*');
  }, JSON.stringify(order));
  await expect(popup).toBeVisible();
  platform.control.answerNext(path, { hold: true });
  await app.press('123456');
  await expect.poll(() => platform.control.requests(path)).toHaveLength(2);
  await app.follow('rudodedidodiz://openApp?type=faq&id=7');
  await expect(popup).toBeHidden();
  platform.control.release(path);
  await page.getByRole('button', { name: '返回' }).first().tap();
  await expect(replies.first()).toHaveText(/"orderStatus":"[PS]"/);
  await expect(game.getByText('用户取消支付')).toHaveCount(0);
});

test('an order paid with a lost response shows as paid after the next attempt', async ({
  app,
  page,
  platform,
}) => {
  const before = platform.control.balance(BUYER);
  const order = platform.control.placeMerchantOrder({ amount: 20 });
  await app.logIn();
  await app.open('Payment', { params: order });
  await app.loseNetwork('/qel/qelPay/confirmPay');
  await app.press('123456');
  await expect(page.getByRole('dialog').getByText('可能已经成功，请先查看记录')).toBeVisible();
  await page.context().setOffline(false);
  await app.press('123456');
  await app.shows('订单状态已变更');
  await expect(page.getByText('流转成功', { exact: true })).toBeVisible();
  expect(platform.control.balance(BUYER)).toBeCloseTo(before - 20, 8);
});

test('a new order replaces the one in the cashier, even during a payment', async ({
  app,
  page,
  platform,
}) => {
  const before = platform.control.balance(BUYER);
  const order = platform.control.placeMerchantOrder({ merchantName: '青石茶舍', amount: 15 });
  await app.logIn();
  await app.open('UnityWebGL');
  const game = page.frameLocator('iframe');
  await page.getByRole('button', { name: '确定' }).tap();
  await game.getByRole('button', { name: '更多功能' }).tap();
  await game.getByRole('button', { name: '174 payment' }).tap();
  const popup = page.getByRole('dialog', { name: '请输入流转密码' });
  await expect(popup.getByText('梧桐书店')).toBeVisible();

  platform.control.answerNext('/qel/qelPay/confirmPay', { hold: true, code: 500, msg: '密码错误' });
  await app.press('000000');
  await expect.poll(() => platform.control.requests('/qel/qelPay/confirmPay')).toHaveLength(1);
  await game.locator('body').evaluate((_, message) => {
    window.parent.postMessage(JSON.stringify({ action: 174, message }), '*');
  }, JSON.stringify(order));
  await expect(popup.getByText('青石茶舍')).toBeVisible();
  await expect(popup.getByText('梧桐书店')).toBeHidden();
  await app.press('123');
  platform.control.release('/qel/qelPay/confirmPay');
  await app.shows('密码错误');
  // digits typed for the new order are kept
  await app.press('456');
  await expect(page.getByText('流转成功', { exact: true })).toBeVisible();
  expect(platform.control.balance(BUYER)).toBeCloseTo(before - 15, 8);
});

test('a payment above the balance is refused with an explanation', async ({
  app,
  page,
  platform,
}) => {
  const order = platform.control.placeMerchantOrder({ amount: 9_000_000, freePassword: true });
  await app.logIn();
  await app.open('Payment', { params: order });
  await page.getByRole('link', { name: '免密流转' }).tap();
  await expect(page.getByText('QEL值不足，请先买入')).toBeVisible();
});
