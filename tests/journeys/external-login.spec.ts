import type { Page } from '@playwright/test';
import { expect, test } from '../journey';
import { openedScreens } from '../flows';

const WECHAT = '微信登录';

/** Presses a button in the simulated other app. */
const pressInOtherApp = (page: Page, name: string) =>
  page.getByRole('dialog').getByRole('button', { name }).tap();

test('login with a bound WeChat account, after consent', async ({ app, page, platform }) => {
  await app.agree();
  await app.open('CodeLogin', { simulate: { wechat: 'known' } });
  await page.getByRole('button', { name: WECHAT }).tap();
  expect(platform.control.requests('/third-part-auth/wechet/check')).toEqual([]);
  await page.getByRole('button', { name: '同意' }).tap();
  await app.shows('登录成功');
  await expect.poll(() => openedScreens(platform)).toEqual(['Preference']);
});

test('login by WeChat: cancelled, without a result, then as a new user', async ({
  app,
  page,
  platform,
}) => {
  await page.clock.install();
  await app.open('CodeLogin');
  await page.getByRole('checkbox').tap();
  const wechat = page.getByRole('button', { name: WECHAT });
  for (const refusal of ['Cancel', 'Return without an answer']) {
    await wechat.tap();
    await pressInOtherApp(page, refusal);
    await app.shows('用户已取消/拒绝授权');
    await expect(page.getByText('用户已取消/拒绝授权')).toBeHidden();
  }
  expect(platform.control.requests('/third-part-auth/wechet/check')).toEqual([]);

  await wechat.tap();
  await pressInOtherApp(page, 'Agree as a new user');
  const newUser = page.getByRole('button', { name: '我是新用户' });
  await expect(newUser).toBeDisabled();
  await page.clock.fastForward(5000);
  await newUser.tap();
  await app.shows('登录成功');
  expect(platform.control.accounts().filter(account => account.wechat === 'new')).toHaveLength(1);
});

test('a new user of the network identity must complete their account', async ({
  app,
  page,
  platform,
}) => {
  await page.clock.install();
  // on iOS, the button needs a feature flag, which is loaded after consent to the privacy policy
  const settings = { state: { isAgreePrivacy: true }, version: 0 };
  await app.store({ 'user-settings-storage': JSON.stringify(settings) });
  await app.open('CodeLogin', { os: 'ios' });
  await page.getByRole('checkbox').tap();
  const start = async () => {
    await page.getByRole('button', { name: '网络身份登录' }).tap();
    await page.getByRole('alertdialog').getByRole('button', { name: '同意' }).tap();
  };
  await start();
  await pressInOtherApp(page, 'Return without an answer');
  await app.shows('您已取消认证');

  await start();
  await pressInOtherApp(page, 'Verify as a new user');
  await app.shows('需要登录老账号再做网证绑定');
  await page.clock.fastForward(5000);
  await page.getByRole('button', { name: '我是新用户' }).tap();
  await expect.poll(() => openedScreens(platform)).toEqual(['CompleteAccountInfo']);
});
