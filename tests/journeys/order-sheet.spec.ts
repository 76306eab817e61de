import type { Page } from '@playwright/test';
import { expect, test, type App } from '../journey';

const PAIR = 'ZHIX/QEL';
const MARKET = { params: { currencyPair: PAIR, projectId: '101' } };

/** A tap here, above the order sheet, closes it. */
const ABOVE_SHEET = { position: { x: 200, y: 20 } };

const openSheet = async ({ app, page }: { app: App; page: Page }, side: '转入' | '转出') => {
  await app.open('Market', MARKET);
  await page.getByRole('button', { name: side, exact: true }).tap();
};

test('each confirmation sends one order with the values of the form, and the order can be cancelled', async ({
  app,
  page,
  platform,
}) => {
  platform.control.setPrice(PAIR, 12);
  await app.logIn('13900139000');
  await openSheet({ app, page }, '转入');
  const [price, amount, total] = ['兑换价值', '数量', '总额'].map(name =>
    page.getByRole('textbox', { name }),
  );
  await expect(price!).toHaveValue('12');
  // the decimal key of some phones writes a comma
  await price!.clear();
  await price!.pressSequentially('11,5');
  await total!.fill('50');
  await expect(amount!).toHaveValue('4.34782608');
  const slider = page.getByRole('slider');
  const { middle } = await app.finger.find(slider);
  await app.finger.drag(middle, { x: middle.x + 400, y: middle.y }, { rest: 100 });
  await expect(page.getByText('100%').last()).toBeVisible();
  await expect(amount!).toHaveValue('434.7826');
  await amount!.fill('2');
  await expect(total!).toHaveValue('23');

  await page.getByRole('button', { name: '转入 ZHIX' }).tap();
  for (const line of ['兑换价值：11.5 (QEL)', '流转数量：2 (ZHIX)', '流转总值：23 (QEL)']) {
    await expect(page.getByText(line)).toBeVisible();
  }
  platform.control.answerNext('/order/createOrder', { code: 4003, msg: '可用数量不足' });
  await page.getByRole('button', { name: '确认转入' }).tap();
  await app.shows('可用数量不足');

  await page.getByRole('button', { name: '转入 ZHIX' }).tap();
  platform.control.answerNext('/order/getLimitConfig', { delay: 300 });
  await page.getByRole('button', { name: '确认转入' }).dblclick();
  await app.shows('提交成功');
  const order = { currencyPair: PAIR, direction: 0, orderType: 1, quantity: 2, price: 11.5 };
  const uniqueRequestId = expect.stringMatching(/^[\da-f-]{36}$/);
  const sent = platform.control.requests('/order/createOrder').map(({ body }) => body);
  expect(sent).toEqual([1, 2].map(() => ({ ...order, uniqueRequestId })));
  expect(sent[0]).not.toEqual(sent[1]);
  await expect(amount!).toHaveValue('');
  await expect(price!).toHaveValue('11.5');
  await expect(page.getByText('4.98K (QEL)')).toBeVisible();

  await page.locator('body').tap(ABOVE_SHEET);
  await page.getByRole('button', { name: '订单', exact: true }).tap();
  await page.getByText('挂单').tap();
  await page.getByRole('button', { name: '订单详情' }).tap();
  await expect(page.getByText('限定兑换比例单')).toBeVisible();
  await app.back();
  await page.getByRole('button', { name: '撤单' }).tap();
  await page.getByRole('button', { name: '确定' }).tap();
  await app.shows('撤单成功');
  await expect(page.getByText('挂单')).toBeHidden();
  await page.getByRole('tab', { name: '历史委托' }).tap();
  await expect(page.getByText('已撤销')).toBeVisible();
});

test('an order cancelled while it is validated is not sent', async ({ app, page, platform }) => {
  platform.control.setPrice(PAIR, 12);
  await app.logIn('13900139000');
  await openSheet({ app, page }, '转入');
  await page.getByRole('textbox', { name: '数量' }).fill('2');
  const checks = () => platform.control.requests('/order/getLimitConfig').length;
  const question = page.getByRole('alertdialog');
  const submit = page.getByRole('button', { name: '转入 ZHIX' });

  const cancel = () => question.getByRole('button', { name: '取消' }).tap();
  for (const leave of [cancel, () => app.back()]) {
    await submit.tap();
    const before = checks();
    platform.control.answerNext('/order/getLimitConfig', { hold: true });
    await question.getByRole('button', { name: '确认转入' }).tap();
    await expect.poll(checks).toBe(before + 1);
    await leave();
    await expect(question).toBeHidden();
    platform.control.release('/order/getLimitConfig');
    await expect(submit).toBeEnabled();
  }
  expect(platform.control.requests('/order/createOrder')).toEqual([]);

  await submit.tap();
  await question.getByRole('button', { name: '确认转入' }).tap();
  await app.shows('提交成功');
  expect(platform.control.requests('/order/createOrder')).toHaveLength(1);
});

test('an order without a response is reported before the next one, even after a restart', async ({
  app,
  page,
  platform,
}) => {
  platform.control.setPrice(PAIR, 12);
  await app.logIn('13900139000');
  const orders = () => platform.control.requests('/order/createOrder');
  const order = async () => {
    await openSheet({ app, page }, '转入');
    await page.getByRole('textbox', { name: '数量' }).fill('2');
    await page.getByRole('button', { name: '转入 ZHIX' }).tap();
    await page.getByRole('button', { name: '确认转入' }).tap();
  };
  await app.loseNetwork('/order/createOrder');
  await order();
  await app.shows('可能已经成功，请先查看记录');
  // the available amount is old until the network is back
  await expect(page.getByText('5K (QEL)')).toBeVisible();
  await page.context().setOffline(false);
  await page.getByRole('link', { name: '重新加载' }).tap();
  await expect(page.getByText('5K (QEL)')).toBeHidden();

  await order();
  await expect(page.getByText(/可能已成功[^]*转入 ZHIX · 2 × 12 QEL/)).toBeVisible();
  expect(orders()).toHaveLength(1);
  await page.getByRole('button', { name: '仍要提交' }).tap();
  await app.shows('提交成功');
  // the next order is sent without a warning
  await order();
  await app.shows('提交成功');
  await app.open('OrderList', { params: { type: 'HistoryOrder' } });
  await expect(page.getByRole('button', { name: /^ZHIX .*转入/ })).toHaveCount(3);
});

test('after a lost response, the form and the list below the page no longer show the old state', async ({
  app,
  page,
  platform,
}) => {
  const account = '13900139000';
  const path = '/order/createOrder';
  const order = { currencyPair: PAIR, direction: 0, orderType: 1, quantity: 1, price: 11 };
  const uniqueRequestId = 'one';
  await platform.control.actAs(account, 'POST', path, { ...order, uniqueRequestId });
  await app.logIn(account);
  await app.open('OrderList', { params: { type: 'HistoryOrder' } });
  await page.getByText('挂单').tap();
  await page.getByRole('button', { name: '产品详情' }).tap();

  await page.getByRole('button', { name: '转入', exact: true }).tap();
  await page.getByRole('tab', { name: '即时数额' }).tap();
  const { middle } = await app.finger.find(page.getByRole('slider'));
  await app.finger.drag(middle, { x: middle.x + 400, y: middle.y }, { rest: 100 });
  const total = page.getByRole('textbox', { name: '总额' });
  await expect(total).toHaveValue('4989');
  await app.loseNetwork(path);
  await page.getByRole('button', { name: '转入 ZHIX' }).tap();
  await page.getByRole('button', { name: '确认转入' }).tap();
  await app.shows('可能已经成功，请先查看记录');
  await page.context().setOffline(false);
  await page.getByRole('link', { name: '重新加载' }).tap();
  // nearly nothing is left of the balance
  await expect(total).toHaveValue(/^0/);

  await page.locator('body').tap(ABOVE_SHEET);
  await expect(total).toBeHidden();
  await app.back();
  await page.getByRole('button', { name: '重新加载' }).tap();
  await expect(page.getByRole('button', { name: /^ZHIX .*转入/ })).toHaveCount(2);
});

test('an order answered without data is refused with its reason, but may exist', async ({
  app,
  page,
  platform,
}) => {
  const path = '/order/createOrder';
  await app.logIn('13900139000');
  await openSheet({ app, page }, '转入');
  await page.getByRole('tab', { name: '即时数额' }).tap();
  const total = page.getByRole('textbox', { name: '总额' });
  const order = async () => {
    await total.fill('50');
    await page.getByRole('button', { name: '转入 ZHIX' }).tap();
    await page.getByRole('button', { name: '确认转入' }).tap();
  };
  platform.control.answerNext(path, { code: 4003, msg: '可用数量不足' });
  await order();
  await app.shows('可用数量不足');
  await expect(page.getByRole('alertdialog')).toBeHidden();

  platform.control.answerNext(path, { code: 200, msg: '超出单日限额' });
  await order();
  await app.shows('超出单日限额');
  await expect(total).toHaveValue('50');
  await order();
  await expect(page.getByText(/可能已成功[^]*转入 ZHIX · 50 QEL/)).toBeVisible();
  platform.control.answerNext(path, { code: 200 });
  await page.getByRole('button', { name: '仍要提交' }).tap();
  await app.shows('可能已经成功，请先查看记录');
  await order();
  await page.getByRole('button', { name: '仍要提交' }).tap();
  await app.shows('提交成功');
  const ids = platform.control
    .requests(path)
    .map(({ body }) => (body as { uniqueRequestId: string }).uniqueRequestId);
  expect(new Set(ids).size).toBe(4);
});

test('the market closes by the server’s clock, even while a confirmation is open', async ({
  app,
  page,
  platform,
}) => {
  platform.control.setTradingHours(9, 18);
  platform.control.setTime('2026-05-01 17:59:10');
  await app.logIn();
  await openSheet({ app, page }, '转出');
  await expect(page.getByText(/^距收盘 00:[0-5]\d$/)).toBeVisible();
  await page.getByRole('tab', { name: '即时数额' }).tap();
  await page.getByRole('textbox', { name: '数量' }).fill('3');
  await page.getByRole('button', { name: '转出 ZHIX' }).tap();

  platform.control.setTime('2026-05-01 18:00:00');
  await page.getByRole('button', { name: '确认转出' }).tap();
  // on the sheet and in a toast
  const hours = '交易时间：每日09:00–18:00（北京时间）';
  await app.shows(hours);
  await app.shows(hours);
  await expect(page.getByRole('button', { name: '非交易时间' })).toBeDisabled();
  expect(platform.control.requests('/order/createOrder')).toHaveLength(0);
});

test('without confirmations, each order is sent and cancelled once, even if responses are slow', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  const tradeSettings = { orderType: 2, limitPrompt: 2, marketPrompt: 2, cancelAllPrompt: 2 };
  const stored = { state: { isAgreePrivacy: true, tradeSettings }, version: 0 };
  await app.store({ 'user-settings-storage': JSON.stringify(stored) });
  await openSheet({ app, page }, '转入');
  const total = page.getByRole('textbox', { name: '总额' });
  await total.fill('50');
  const CHECK = '/order/getLimitConfig';
  const checks = () => platform.control.requests(CHECK).length;
  const before = checks();
  // the user leaves while the order is validated
  platform.control.answerNext(CHECK, { hold: true });
  await page.getByRole('button', { name: '转入 ZHIX' }).tap();
  await expect.poll(checks).toBe(before + 1);
  await app.follow('rudodedidodiz://openApp?type=faq&id=7');
  await expect(total).toBeHidden();
  platform.control.release(CHECK);
  await app.back();
  await expect(total).toHaveValue('50');
  await expect(page.getByRole('button', { name: '转入 ZHIX' })).toBeEnabled();
  expect(platform.control.requests('/order/createOrder')).toHaveLength(0);

  platform.control.answerNext('/order/createOrder', { hold: true });
  await page.getByRole('button', { name: '转入 ZHIX' }).dblclick();
  // the next order is entered before the response to the first one arrives
  await total.fill('80');
  platform.control.release('/order/createOrder');
  await app.shows('提交成功');
  await expect(total).toHaveValue('80');
  expect(platform.control.requests('/order/createOrder')).toHaveLength(1);

  await app.open('OrderList');
  platform.control.answerNext('/order/cancelOrder', { hold: true });
  const cancel = async (code: string) => {
    await page.getByRole('button', { name: code }).tap();
    await page.getByRole('button', { name: '撤单' }).tap();
  };
  await cancel('HAIY');
  await page.getByRole('button', { name: '撤单' }).tap();
  await cancel('LUMA');
  await expect(page.getByRole('button', { name: /^LUMA/ })).toBeHidden();
  platform.control.release('/order/cancelOrder');
  await expect(page.getByRole('button', { name: /^HAIY/ })).toBeHidden();
  expect(platform.control.requests('/order/cancelOrder')).toHaveLength(2);
});

test('an order needs trading hours, and a price if none is known', async ({
  app,
  page,
  platform,
}) => {
  platform.control.answerNext('/market/getMarket24h', { code: 200 });
  platform.control.answerNext('/order/getLimitConfig', { status: 503 });
  await app.logIn();
  await openSheet({ app, page }, '转入');
  await expect(page.getByRole('button', { name: '暂不可下单' })).toBeDisabled();
  platform.control.answerNext('/order/getLimitConfig', { hold: true });
  await page.getByRole('button', { name: '交易对暂不可交易，点击重试' }).tap();
  await expect(page.getByRole('button', { name: '正在同步交易信息' })).toBeDisabled();
  platform.control.release('/order/getLimitConfig');

  const price = page.getByRole('textbox', { name: '兑换价值' });
  await expect(price).toHaveValue('');
  await page.getByRole('textbox', { name: '数量' }).fill('2');
  await page.getByRole('button', { name: '转入 ZHIX' }).tap();
  await app.shows('请输入兑换价值');
  await price.fill('20');
  await page.getByRole('button', { name: '转入 ZHIX' }).tap();
  await app.shows('下单价格必须在 10～15 QEL 之间');
  expect(platform.control.requests('/order/createOrder')).toHaveLength(0);
});
