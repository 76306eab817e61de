import { expect, test, type App } from '../journey';
import type { Page } from '@playwright/test';

const PASSWORD = 'Varnel123';

const enterPassword = async (page: Page, password = PASSWORD) => {
  await page.getByPlaceholder('请输入登录密码').fill(password);
  await page.getByRole('button', { name: '下一步' }).tap();
};

const enterCode = async (page: Page, app: App, sentCode: () => string) => {
  await page.getByRole('button', { name: '获取验证码' }).tap();
  await app.shows('验证码已发送');
  await page.getByPlaceholder(/验证码$/).fill(sentCode());
  await page.getByRole('button', { name: '下一步' }).tap();
};

/** Accepts the conditions and requests the deletion. */
const apply = async (page: Page) => {
  const button = page.getByRole('button', { name: '申请注销' });
  await expect(button).toBeDisabled();
  await page.getByRole('checkbox', { name: /我已仔细阅读/ }).tap();
  await button.tap();
};

test('an account with unsettled assets can be deleted after a warning', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  const transfer = { userId: '1935480127650349057', kind: 'transfer', id: '1', since: Date.now() };
  const attempts = [{ ...transfer, summary: ['周予安', '5 QEL'] }];
  await app.store({ 'attempt-storage': JSON.stringify({ state: { attempts }, version: 0 }) });
  await app.open('DeleteAccount');
  await enterPassword(page, 'a guess');
  await app.shows('密码错误');
  await enterPassword(page);

  const next = page.getByRole('button', { name: '下一步' });
  await page.getByPlaceholder('请输入邮箱验证码').fill('12345');
  await expect(next).toBeDisabled();
  platform.control.answerNext('/system/auth/login/email/captcha', { code: 500, msg: '系统繁忙' });
  await page.getByRole('button', { name: '获取验证码' }).tap();
  await app.shows('系统繁忙');
  await page.getByRole('tab', { name: '手机验证' }).tap();
  await expect(page.getByText('+86 138****8000')).toBeVisible();
  await expect(page.getByPlaceholder('请输入短信验证码')).toHaveValue('');
  await enterCode(page, app, () => platform.control.sentCode('13800138000'));

  await apply(page);
  await expect(page.getByText('申请未通过')).toBeVisible();
  await page.getByRole('button', { name: '查看订单' }).tap();
  await expect(page.getByText('申请未通过')).toBeHidden();
  await app.back();

  await page.getByRole('button', { name: '申请注销' }).tap();
  await page.getByRole('button', { name: '再想想' }).tap();
  expect(platform.control.requests('/app/user/usable')).toHaveLength(0);
  await page.getByRole('button', { name: '申请注销' }).tap();
  await page.getByRole('button', { name: '确认注销' }).dblclick();
  await expect(page.getByRole('dialog', { name: '注销申请通过' })).toBeVisible();
  expect(platform.control.requests('/app/user/usable')).toHaveLength(1);

  await app.back();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page.getByText('注册新账号')).toBeVisible();
  expect(platform.control.accounts().map(({ phone }) => phone)).not.toContain('13800138000');
  // neither the account nor names from its unanswered requests stay on the phone
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain('周予安');
});

test('a settled account is deleted without a warning', async ({ app, page, platform }) => {
  const owner = '13900139000';
  await platform.control.actAs(owner, 'GET', '/app/user/abandonProperty');
  await app.logIn(owner);
  await app.open('DeleteAccount');
  await enterPassword(page);
  await enterCode(page, app, () => platform.control.sentCode('wang@varnel.example'));
  await page.getByRole('button', { name: '返回' }).tap();
  await expect(page.getByText('是否放弃注销账号并返回？')).toBeVisible();
  await page.getByRole('button', { name: '再想想' }).tap();

  platform.control.answerNext('/app/user/usable', { status: 503 });
  await apply(page);
  await expect(page.getByRole('dialog')).toBeHidden();
  await page.getByRole('button', { name: '申请注销' }).tap();
  await page.getByRole('dialog').getByRole('button', { name: '关闭' }).last().tap();
  await expect(page.getByText('注册新账号')).toBeVisible();
});

test('leaving while the deletion request is in flight still logs the user out', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  // without phone and e-mail address, the wizard skips the code
  for (const path of ['/system/user/phone', '/system/user/email']) {
    platform.control.answerNext(path, { data: '' });
  }
  await app.open('AccountSecurity');
  await page.getByRole('button', { name: '注销账号' }).tap();
  await page.getByRole('button', { name: '确认注销' }).tap();
  await enterPassword(page);
  // accepted, but not deleted yet, so the login remains valid
  platform.control.answerNext('/app/user/usable', { hold: true, data: true });
  await apply(page);
  await expect.poll(() => platform.control.requests('/app/user/usable')).toHaveLength(1);
  await app.back();
  await expect(page.getByRole('heading', { name: '账号安全' })).toBeVisible();
  platform.control.release('/app/user/usable');
  await app.shows('注销申请通过');
  await expect(page.getByText('注册新账号')).toBeVisible();
});

test('a deletion whose response was lost is recognised', async ({ app, page, platform }) => {
  const USABLE = '/app/user/usable';
  const submit = page.getByRole('button', { name: '申请注销' });
  const success = page.getByRole('dialog', { name: '注销申请通过' });
  for (const owner of ['13800138000', '13900139000']) {
    await app.logIn(owner);
    for (const path of ['/system/user/phone', '/system/user/email']) {
      platform.control.answerNext(path, { data: '' });
    }
    await app.open('DeleteAccount');
    await enterPassword(page);
    if (owner === '13800138000') {
      // the request never arrives, so the deletion has failed
      await app.loseRequest(USABLE);
      await apply(page);
      await app.shows('可能已经成功');
      await app.loseAnswer(USABLE);
      await submit.tap();
    } else {
      // the request arrives, but the check of its result fails, too
      await app.loseAnswer(USABLE);
      await app.loseRequest('/system/user/allocate/exact');
      await apply(page);
      await app.shows('可能已经成功');
      await submit.tap();
    }
    await success.getByRole('button', { name: '关闭' }).last().tap();
    await expect(page.getByText('注册新账号')).toBeVisible();
  }
});

test('a network error does not skip the code', async ({ app, page, platform }) => {
  await app.logIn('13700137000');
  await app.store({
    'user-storage': JSON.stringify({ state: { user: { id: '1', username: 'x' } }, version: 0 }),
  });
  for (const path of ['/system/user/phone', '/system/user/email']) {
    platform.control.answerNext(path, { status: 503 });
  }
  await app.open('DeleteAccount');
  await page.getByRole('button', { name: '重新加载' }).tap();
  await expect(page.getByPlaceholder('请输入登录密码')).toBeVisible();
  await expect(page.getByPlaceholder('请输入短信验证码')).toBeAttached();
});
