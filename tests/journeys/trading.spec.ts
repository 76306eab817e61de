import type { Platform } from '../../platform/server';
import { expect, test } from '../journey';

const PAIR = 'ZHIX/QEL';
const MARKET = { params: { currencyPair: PAIR, projectId: '101' } };

test('the market page reloads after a failure, and accepts a favourite and a vote', async ({
  app,
  page,
  platform,
}) => {
  platform.control.answerNext('/system/project/detail/*', { status: 503 });
  await app.logIn('13900139000');
  await app.open('Market', { ...MARKET, language: 'en' });
  await expect(page.getByText('Data load failed')).toBeVisible();
  await page.getByRole('button', { name: 'Reload' }).tap();
  await expect(page.getByText('Service Temporarily Unavailable')).toBeHidden();

  const heart = page.getByRole('button', { name: 'Favorites' });
  await heart.tap();
  await app.shows('Favorited');
  await expect(heart).toHaveAttribute('aria-selected', 'true');

  const bar = page.getByRole('button', { name: /Bullish65.06%/ });
  await bar.tap();
  await page.getByRole('button', { name: 'Bearish', exact: true }).tap();
  await app.shows('Vote success');
  await expect(page.getByText('Bullish65.01%')).toBeVisible();
  await page.getByText('Bullish65.01%').tap();
  await app.shows('You have already voted');
});

test('an order needs the holdings, which can be reloaded', async ({ app, page, platform }) => {
  await app.logIn();
  // with the page, and again with the sheet
  platform.control.answerNext('/user-assets/list', { code: 500, msg: '系统繁忙', times: 2 });
  await app.open('Market', MARKET);
  await page.getByRole('button', { name: '转出', exact: true }).tap();
  await expect(page.getByRole('button', { name: '暂不可下单' })).toBeDisabled();
  await page.getByRole('link', { name: '重新加载' }).tap();
  await expect(page.getByRole('button', { name: '转出 ZHIX' })).toBeEnabled();
});

test('the latest filter of the orders counts, even if an earlier response arrives last', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open('OrderList', { params: { currencyPair: 'LUMA/QEL', type: 'HistoryOrder' } });
  await expect(page.getByRole('button', { name: /^LUMA/ }).first()).toBeVisible();
  await expect(page.getByRole('button', { name: /^ZHIX/ })).toHaveCount(0);

  platform.control.answerNext('/order/page', { hold: true });
  await page.getByRole('button', { name: '清除' }).tap();
  await page.getByRole('button', { name: '流转对' }).tap();
  await page.getByRole('textbox').fill('FE');
  await page.getByRole('button', { name: 'FENG/QEL' }).tap();
  await expect(page.getByRole('button', { name: /^FENG \d/ }).first()).toBeVisible();
  platform.control.release('/order/page');
  await page.getByRole('button', { name: '方向' }).tap();
  await page.getByRole('button', { name: '转出', exact: true }).tap();
  await expect(page.getByRole('button', { name: /^FENG .*转出/ })).toHaveCount(1);
  await expect(page.getByRole('button', { name: /^ZHIX/ })).toHaveCount(0);
  expect(platform.control.requests('/order/page').at(-1)?.body).toEqual({
    current: 1,
    size: 20,
    currencyPair: 'FENG/QEL',
    direction: 1,
    statusList: [1, 2, 3, 4, 5, 6, 7, 8],
  });
});

/** Places a limit order that stays open. Returns its id. */
const placeOrder = async (platform: Platform) => {
  const order = { currencyPair: PAIR, direction: 0, orderType: 1, quantity: 2, price: 11 };
  const body = { ...order, uniqueRequestId: 'one' };
  platform.control.setPrice(PAIR, 12);
  const { data } = await platform.control.actAs('13900139000', 'POST', '/order/createOrder', body);
  return String(data);
};

test('an order that is filled before it can be cancelled is shown as filled', async ({
  app,
  page,
  platform,
}) => {
  const id = await placeOrder(platform);
  await app.logIn('13900139000');
  await app.open('OrderList');
  await page.getByText('挂单').tap();
  platform.control.takeOrder(id);
  await page.getByRole('button', { name: '撤单' }).tap();
  await page.getByRole('button', { name: '确定' }).tap();
  await app.shows('订单已完成，不能撤销');
  await expect(page.getByText('完全兑换')).toBeVisible();
  await expect(page.getByRole('button', { name: '撤单' })).toBeHidden();
});

test('after a cancellation without a response, the orders are loaded again', async ({
  app,
  page,
  platform,
}) => {
  await placeOrder(platform);
  await app.logIn('13900139000');
  await app.open('OrderList', { params: { type: 'HistoryOrder' } });
  await page.getByText('挂单').tap();
  await app.loseNetwork('/order/cancelOrder');
  await page.getByRole('button', { name: '撤单' }).tap();
  await page.getByRole('button', { name: '确定' }).tap();
  await app.shows('可能已经成功，请先查看记录');
  await expect(page.getByText('挂单')).toBeHidden();
  await page.context().setOffline(false);
  await page.getByRole('button', { name: '重新加载' }).tap();
  await expect(page.getByText('已撤销')).toBeVisible();
});
