import type { Page } from '@playwright/test';
import { openPool, prepareTransfer, type Fixtures } from '../flows';
import { expect, test } from '../journey';

const USER = '1935480127650349057';

const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).last().tap();

type Payment = {
  /** Request in flight when the user leaves. The money only moves with the next one. */
  path: string;
  /** Set if the response asks for a TOTP code. */
  needsCode?: boolean;
  /** Path of the next request, if it is another one. */
  next?: string;
  submit: (fixtures: Fixtures) => Promise<unknown>;
};

const payments: Readonly<Record<string, Payment>> = {
  'a purchase': {
    path: '/user/recharge/order/pay',
    submit: async ({ app, page }) => {
      await app.open('RechargePage', { simulate: { alipay: '9000' } });
      await press(page, '200');
      await press(page, '立即买入');
      await press(page, '确认买入');
    },
  },
  'a merchant order': {
    path: '/qel/system/config/getPublicRsaKey',
    next: '/qel/qelPay/confirmPay',
    submit: async ({ app, platform }) => {
      await app.open('Payment', { params: platform.control.placeMerchantOrder({ amount: 20 }) });
      await app.press('123456');
    },
  },
  'a transfer': {
    path: '/user/qel/transfer/apply/v2',
    needsCode: true,
    submit: async ({ app, page }) => {
      await app.open('Transfer');
      await prepareTransfer({ app, page });
      await press(page, '确认流转');
      await app.press('123456');
    },
  },
  'the confirmation of a transfer': {
    path: '/user/qel/transfer/doTransfer',
    needsCode: true,
    submit: async ({ app, page }) => {
      await app.open('TransferRecord');
      await page.getByRole('tab', { name: '待二次确认' }).tap();
      await page.getByRole('button', { name: /-120/ }).tap();
      await press(page, '确认流转');
      await app.press('123456');
    },
  },
  'a withdrawal': {
    path: '/user/asset/withdrawal/detail/save',
    needsCode: true,
    submit: async ({ app, page }) => {
      await app.open('Withdraw');
      await page.getByPlaceholder('请输入数量').fill('77.7');
      await press(page, '立即兑现');
      await press(page, '确认提现');
    },
  },
  'a recharge of a pool': {
    path: '/qel/pool/recharge',
    needsCode: true,
    submit: async ({ app, page }) => {
      await app.open('ProjectInfo', { params: { projectId: '104', currencyPair: 'FENG/QEL' } });
      await openPool(page);
      await press(page, '立即充值');
      await press(page, '请输入总额');
      await app.press('20');
      await press(page, '确定');
      // the keypad of the password has the same keys
      await expect(page.getByRole('button', { name: '确定' })).toHaveCount(0);
      await press(page, '立即充值');
      await app.press('123456');
    },
  },
};

for (const [name, { path, needsCode, next, submit }] of Object.entries(payments)) {
  test(`${name} is not continued on the page that a link has opened`, async ({
    app,
    page,
    platform,
  }) => {
    const { control } = platform;
    const before = control.balance(USER);
    await app.logIn();
    control.answerNext(path, { hold: true, ...(needsCode && { code: 3500 }) });
    await submit({ app, page, platform });
    await expect.poll(() => control.requests(path)).toHaveLength(1);
    await app.follow('rudodedidodiz://openApp?type=faq&id=101');
    const question = page.getByText('这篇文章对您是否有帮助？');
    await expect(question).toBeVisible();

    control.release(path);
    // when this is answered, the response to the payment has arrived as well
    await press(page, '有帮助');
    await expect(question).toBeHidden();
    await expect(page.getByRole('dialog')).toHaveCount(0);
    expect(control.requests(path)).toHaveLength(1);
    if (next) expect(control.requests(next)).toEqual([]);
    expect(control.balance(USER)).toBe(before);
  });
}
