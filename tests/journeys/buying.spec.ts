import type { Page } from '@playwright/test';
import type { Platform } from '../../platform/server';
import { expect, test } from '../journey';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

const BUYER = '1935480127650349057';
const balance = (platform: Platform) => platform.control.balance(BUYER);

test('a purchase with Alipay is credited once and appears in the ledger', async ({
  app,
  page,
  platform,
}) => {
  const before = balance(platform);
  await app.logIn();
  await app.open('RechargePage', { simulate: { alipay: '9000' } });
  await button(page, '立即买入').tap();
  await app.shows('请输入数量');
  await expect(page.getByText(`当前余量：${before.toFixed(2)}`)).toBeVisible();
  await button(page, '500').tap();
  await expect(page.getByText('510.00')).toBeVisible();

  await button(page, '立即买入').dblclick();
  await expect(page.getByText('￥510')).toBeVisible();
  await button(page, '确认买入').tap();
  await app.shows('流转成功');
  expect(balance(platform)).toBeCloseTo(before + 500, 8);
  await expect(page.getByText(`当前余量：${(before + 500).toFixed(2)}`)).toBeVisible();
  expect(platform.control.requests('/user/recharge/order/save')).toHaveLength(1);

  await app.open('PaymentDetailList');
  await expect(page.getByText('算力购买').first()).toBeVisible();
  await expect(page.getByText('500', { exact: true }).first()).toBeVisible();
});

test('orders left unpaid in Alipay can be paid or cancelled later', async ({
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

  // without the names of the statuses, nobody could tell which orders are paid
  platform.control.answerNext('/system/dict/getDictDetailByDictCode', { status: 503 });
  await app.open('RechargeList', { simulate: { alipay: '9000' } });
  await page.getByRole('link', { name: '重新加载' }).tap();
  await expect(page.getByText('待支付').first()).toBeVisible();
  await button(page, '取消').first().tap();
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).tap();
  await app.shows('订单已取消');
  await button(page, '继续流转').tap();
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).tap();
  await app.shows('流转成功');
  await expect(button(page, '继续流转')).toBeHidden();
  expect(balance(platform)).toBeCloseTo(before + 200, 8);

  await button(page, '搜索').tap();
  await expect(page.getByPlaceholder('搜索订单ID')).toBeFocused();
  await page.keyboard.type(' B20260428 ');
  await page.keyboard.press('Enter');
  await expect(page.getByText('200 QEL', { exact: true })).toBeHidden();
  await expect(page.getByText('3000 QEL', { exact: true })).toBeVisible();
});

test('a cancelled order is not offered for payment again, even if the list fails to reload', async ({
  app,
  page,
}) => {
  await app.logIn();
  await app.open('RechargePage');
  await page.getByRole('button', { name: '200', exact: true }).tap();
  await button(page, '立即买入').tap();
  await page.getByRole('dialog').getByRole('button', { name: '取消' }).tap();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(button(page, '继续流转')).toBeVisible();

  await page.route('**/user/recharge/order/page', route =>
    // the single order can still be loaded
    'id' in route.request().postDataJSON() ? route.fallback() : route.abort(),
  );
  await button(page, '取消').tap();
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).tap();
  await app.shows('订单已取消');
  await expect(button(page, '继续流转')).toBeHidden();
});

test('an order cancelled with a lost response is reported as outdated until it has reloaded', async ({
  app,
  page,
}) => {
  const reload = page.getByRole('link', { name: '重新加载' }).last();
  await app.logIn();
  await app.open('RechargePage');
  for (const place of ['page', 'list']) {
    await page.getByRole('button', { name: '200', exact: true }).tap();
    await button(page, '立即买入').tap();
    await page.getByRole('dialog').getByRole('button', { name: '取消' }).tap();
    await expect(page.getByRole('dialog')).toBeHidden();
    await expect(button(page, '继续流转')).toBeVisible();
    if (place === 'list') {
      await page.getByText('更多').tap();
      await expect(button(page, '搜索')).toBeVisible();
      await app.finger.swipe('up', { distance: 100 });
    }

    await app.loseNetwork('/user/recharge/order/cancel');
    await button(page, '取消').first().tap();
    await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).tap();
    await expect(reload).toBeInViewport();
    await page.context().setOffline(false);
    await reload.tap();
    await expect(button(page, '继续流转')).toBeHidden();
  }
});

test('a paid order is not offered for payment again before the platform knows about it', async ({
  app,
  page,
  platform,
}) => {
  platform.control.answerNext('/alipay/notify', { hold: true, body: 'busy' });
  platform.control.answerNext('/computing/center/pricing/model/calculate/*', {
    code: 200,
    data: 1e-7,
  });
  await app.logIn();
  await app.open('RechargePage', { simulate: { alipay: '9000' } });
  await page.getByRole('button', { name: '2000', exact: true }).tap();
  await expect(page.getByText('0.00', { exact: true })).toBeVisible();
  await button(page, '立即买入').tap();
  await button(page, '确认买入').tap();
  platform.control.release('/alipay/notify');
  await app.shows('流转成功');
  await expect(page.getByText('2000 QEL', { exact: true }).first()).toBeVisible();
  await expect(page.getByText('支付中', { exact: true })).toBeVisible();
  await expect(button(page, '继续流转')).toHaveCount(0);
});

test('an error from the platform is shown instead of opening Alipay', async ({
  app,
  page,
  platform,
}) => {
  const before = balance(platform);
  await app.logIn();
  await app.open('RechargePage', { simulate: { alipay: '9000' } });
  await page.getByRole('button', { name: '200', exact: true }).tap();
  platform.control.answerNext('/user/recharge/order/pay', { code: 500, msg: '支付渠道维护中' });
  await button(page, '立即买入').tap();
  await button(page, '确认买入').tap();
  await app.shows('支付渠道维护中');
  await expect(page.getByPlaceholder('请输入买入数量')).toHaveValue('200');
  expect(balance(platform)).toBe(before);
});

test('a purchase with PayPal succeeds after a failed attempt', async ({ app, page, platform }) => {
  const before = balance(platform);
  await app.logIn();
  await app.open('PayPal', { params: { amount: 250, currency: 'EUR' } });
  const paypal = page.frameLocator('iframe');
  await expect(paypal.getByText('EUR 32.70')).toBeVisible();
  await paypal.getByRole('button', { name: '付款失败' }).tap();
  await app.shows('流转失败，请重试');
  await paypal.getByRole('button', { name: '付款 · Pay' }).tap();
  await app.shows('流转成功，流转ID');
  expect(balance(platform)).toBeCloseTo(before + 250, 8);

  await app.open('RechargeList');
  await expect(page.getByText('€32.7')).toBeVisible();
});

test('a balance that failed to load shows "-" and can be reloaded', async ({
  app,
  page,
  platform,
}) => {
  const reload = page.getByRole('link', { name: '重新加载' });
  const failure = { code: 500, msg: '系统繁忙' };
  await app.logIn();
  platform.control.answerNext('/user-assets/list', failure);
  await app.open('RechargePage');
  await expect(page.getByText('当前余量：-')).toBeVisible();
  await reload.tap();
  await expect(page.getByText(`当前余量：${balance(platform).toFixed(2)}`)).toBeVisible();

  platform.control.answerNext('/user/assets/detail/stat/inOut', failure);
  await app.open('PaymentDetailList');
  const outflow = page.getByText('流出(QEL)').locator('..');
  await expect(outflow).toHaveText('流出(QEL)-');
  await reload.tap();
  await expect(outflow).toHaveText(/\d$/);
});

test('the ledger can show past months, but no future ones', async ({ app, page, platform }) => {
  await app.setTime('2027-02-10 10:00:00');
  await app.logIn();
  await app.open('PaymentDetailList');
  await expect(page.getByText('02月')).toBeVisible();
  await button(page, '2027-2').tap();
  const sheet = page.getByRole('dialog', { name: '选择月份' });
  const [year, month] = [sheet.getByRole('slider').first(), sheet.getByRole('slider').last()];
  await expect(month).toHaveAttribute('aria-valuetext', '2月');
  await month.press('ArrowDown');
  await expect(month).toHaveAttribute('aria-valuetext', '2月');

  await year.press('ArrowUp');
  await month.press('ArrowDown');
  await expect(month).toHaveAttribute('aria-valuetext', '3月');
  await year.press('ArrowDown');
  await expect(month).toHaveAttribute('aria-valuetext', '2月');
  await year.press('ArrowUp');
  await expect(month).toHaveAttribute('aria-valuetext', '3月');

  // the old month stays if the new one fails to load
  platform.control.answerNext('/wholesaler/page', { code: 500, msg: '请稍后' });
  await sheet.getByText('确定').tap();
  await app.shows('请稍后');
  await button(page, '2027-2').tap();
  await year.press('ArrowUp');
  await sheet.getByText('确定').tap();
  await expect(button(page, '2026-2')).toBeVisible();
  await expect(page.getByText('暂无账单明细')).toBeVisible();
  expect(platform.control.requests('/user/assets/detail/stat/inOut').at(-1)?.body).toMatchObject({
    startTime: '2026-02-01 00:00:00',
    endTime: '2026-02-28 23:59:59',
  });
});

test('an App Store purchase is credited once, even if the app restarts before reporting it', async ({
  app,
  page,
  platform,
}) => {
  const before = balance(platform);
  await app.logIn();
  await app.open('RechargeIAP', { os: 'ios', simulate: { store: 'silent' } });
  await button(page, /^40 份/).tap();
  await button(page, '确认并立即流转¥6.00').tap();
  // the simulated store has saved the payment
  await expect
    .poll(() => page.evaluate(() => localStorage.getItem('simulated-store') ?? ''))
    .toContain('qel_6');

  // the payment is reported after a restart, and the app restarts again before the response
  platform.control.answerNext('/appleOrder/updateOrder', { hold: true });
  await app.open('RechargeIAP', { os: 'ios' });
  await expect.poll(() => balance(platform)).toBeCloseTo(before + 6, 8);
  await app.open('RechargeIAP', { os: 'ios', simulate: { store: 'paid' } });
  await expect(page.getByText('您有一笔待处理的订单已自动完成')).toBeVisible();
  await button(page, '知道了').tap();
  expect(balance(platform)).toBeCloseTo(before + 6, 8);

  await button(page, /^39 份\s*18/).tap();
  await button(page, '确认并立即流转¥18.00').dblclick();
  await expect.poll(() => balance(platform)).toBeCloseTo(before + 24, 8);
  expect(platform.control.requests('/appleOrder/createOrder')).toHaveLength(2);
});

test('no new App Store purchase starts while an earlier one is not credited', async ({
  app,
  page,
  platform,
}) => {
  const before = balance(platform);
  const failure = { code: 500, msg: '系统繁忙', times: 2 };
  platform.control.answerNext('/appleOrder/updateOrder', failure);
  platform.control.answerNext('/appleOrder/compensateOrder', failure);
  await app.logIn();
  await app.open('RechargeIAP', { os: 'ios', simulate: { store: 'paid' } });
  await button(page, /份\s*68 QEL/).tap();
  await button(page, '确认并立即流转¥68.00').tap();
  await expect(page.getByText('订单更新失败：系统繁忙')).toBeVisible();
  await button(page, '知道了').tap();
  await button(page, '确认并立即流转¥68.00').tap();
  await expect(page.getByText('您有未完成的订单正在处理中，请稍后再试')).toBeVisible();
  await button(page, '知道了').tap();
  const paid = await page.evaluate(() => localStorage.getItem('simulated-store') ?? '');
  expect(JSON.parse(paid)).toHaveLength(1);

  await app.open('RechargeIAP', { os: 'ios' });
  await expect(page.getByText('您有一笔待处理的订单已自动完成')).toBeVisible();
  expect(balance(platform)).toBeCloseTo(before + 68, 8);
});

test('an App Store purchase that seems to have failed is not paid twice', async ({
  app,
  page,
  platform,
}) => {
  const before = balance(platform);
  await app.logIn();
  await app.open('RechargeIAP', { os: 'ios', simulate: { store: 'paid' } });
  await button(page, /份\s*68 QEL/).tap();
  await app.loseNetwork('/appleOrder/updateOrder');
  await button(page, '确认并立即流转¥68.00').tap();
  await expect(page.getByText('可能已经成功，请先查看记录')).toBeVisible();
  await button(page, '知道了').tap();
  // the balance and the orders
  await expect(page.getByText('数据加载失败')).toHaveCount(2);

  await page.context().setOffline(false);
  await button(page, '确认并立即流转¥68.00').tap();
  await expect(page.getByText('您有一笔待处理的订单已自动完成')).toBeVisible();
  await button(page, '知道了').tap();
  await expect(button(page, '请选择项目')).toBeEnabled();
  expect(balance(platform)).toBeCloseTo(before + 68, 8);
  expect(platform.control.requests('/appleOrder/createOrder')).toHaveLength(1);
});

test('an App Store purchase is not paid twice if the button is pressed while the app still reports it', async ({
  app,
  page,
  platform,
}) => {
  const before = balance(platform);
  const report = '/appleOrder/updateOrder';
  const buy = async () => {
    await button(page, /份\s*68 QEL/).tap();
    await button(page, '确认并立即流转¥68.00').tap();
  };
  await app.logIn();
  await app.open('RechargeIAP', { os: 'ios', simulate: { store: 'silent' } });
  await buy();
  await expect
    .poll(() => page.evaluate(() => localStorage.getItem('simulated-store')))
    .toContain('qel_68');

  platform.control.answerNext(report, { hold: true });
  await app.open('RechargeIAP', { os: 'ios', simulate: { store: 'paid' } });
  await buy();
  await app.shows('正在请求');
  await expect.poll(() => platform.control.requests(report)).toHaveLength(1);
  platform.control.release(report);
  await page.getByRole('button', { name: '知道了' }).tap();
  await expect(button(page, '请选择项目')).toBeEnabled();
  expect(balance(platform)).toBeCloseTo(before + 68, 8);
  expect(platform.control.requests('/appleOrder/createOrder')).toHaveLength(1);
});

test('an App Store purchase is credited to the account that paid, not to the next one logged in', async ({
  app,
  page,
  platform,
}) => {
  const other = '13900139000';
  const [next] = platform.control.accounts().filter(({ phone }) => phone === other);
  const balances = () => [BUYER, next?.id ?? ''].map(id => platform.control.balance(id));
  const [first = 0, second = 0] = balances();
  const unfinished = () => page.evaluate(() => localStorage.getItem('simulated-store') ?? '');
  await app.logIn();
  await app.open('RechargeIAP', { os: 'ios', simulate: { store: 'silent' } });
  await button(page, /份\s*68 QEL/).tap();
  await button(page, '确认并立即流转¥68.00').tap();
  await expect.poll(unfinished).toContain('qel_68');

  await app.logIn(other);
  await app.open('RechargeIAP', { os: 'ios', simulate: { store: 'paid' } });
  await button(page, /份\s*68 QEL/).tap();
  await button(page, '确认并立即流转¥68.00').tap();
  await app.shows('流转成功');
  expect(balances()).toEqual([first, second + 68]);

  await app.logIn();
  await app.open('RechargeIAP', { os: 'ios' });
  await expect(page.getByText('您有一笔待处理的订单已自动完成')).toBeVisible();
  expect(balances()).toEqual([first + 68, second + 68]);
  expect(await unfinished()).toBe('[]');
});

test('an App Store payment without a stored order gets a new one, and is credited once', async ({
  app,
  page,
  platform,
}) => {
  const before = balance(platform);
  await app.logIn();
  await app.open('RechargeIAP', { os: 'ios', simulate: { store: 'silent' } });
  await button(page, /份\s*68 QEL/).tap();
  await button(page, '确认并立即流转¥68.00').tap();
  await expect
    .poll(() => page.evaluate(() => localStorage.getItem('simulated-store') ?? ''))
    .toContain('qel_68');
  await app.store({ APPLE_ORDER_NO: '[]' });
  await app.open('RechargeIAP', { os: 'ios' });
  await expect(page.getByText('您有一笔待处理的订单已自动完成')).toBeVisible();
  expect(balance(platform)).toBeCloseTo(before + 68, 8);

  const [report] = platform.control.requests('/appleOrder/updateOrder');
  const product = { buyNumber: 1, appleProductId: 'com.brellonix.app.qel_648' };
  const other = await platform.control.actAs(BUYER, 'POST', '/appleOrder/createOrder', product);
  const second = { orderNo: other.data, appleOrderNo: report?.query.appleOrderNo };
  const answer = await platform.control.actAs(BUYER, 'POST', '/appleOrder/compensateOrder', second);
  expect(answer.msg).toBe('该笔交易已处理');
  expect(balance(platform)).toBeCloseTo(before + 68, 8);
});
