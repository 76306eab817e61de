import type { Page } from '@playwright/test';
import { expect, test } from '../journey';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/** Returns the given responses to the requests for the user's profile, one after the other. */
const answerUserInfo = async (page: Page, answers: object[]) => {
  await page.route('**/app/user/info*', route => route.fulfill({ json: answers.shift() }));
};

test('an alert opened by the action of another alert’s button stays open', async ({
  app,
  page,
}) => {
  await answerUserInfo(page, [{ code: 5144, msg: '' }]);
  await app.open('Gallery', { params: { section: 'Alerts' } });
  await button(page, 'An action that calls the server').tap();
  await button(page, '确定').tap();

  await expect(page.getByRole('alertdialog', { name: '重新认证提示' })).toBeVisible();
  await expect(page.getByText('加载中...')).toBeHidden();
  await expect(button(page, '去认证')).toBeVisible();
  await app.back();
  await expect(page.getByRole('alertdialog')).toBeHidden();
});

test('the TOTP popup opens above the alert whose action needs a code', async ({ app, page }) => {
  await answerUserInfo(page, [
    { code: 3500, msg: '需要验证码' },
    { code: 3500, msg: '验证码错误' },
    { code: 200, data: { userInfo: {} } },
  ]);
  await app.open('Gallery', { params: { section: 'Alerts' } });
  await button(page, 'An action that calls the server').tap();
  await button(page, '确定').tap();

  const popup = page.getByRole('dialog', { name: '请输入TOTP验证码' });
  await app.press('111111');
  await popup.getByRole('button', { name: '确定' }).tap();
  await expect(popup.getByText('验证码错误')).toBeVisible();
  await app.press('222222');
  await popup.getByRole('button', { name: '确定' }).tap();

  await app.shows('已更新');
  await expect(popup).toBeHidden();
  await expect(page.getByRole('alertdialog')).toBeHidden();
});

test('a link closes the TOTP popup, and the request is not repeated', async ({
  app,
  page,
  platform,
}) => {
  const path = '/app/user/info';
  await app.logIn();
  await app.open('Gallery', { params: { section: 'Alerts' } });
  await button(page, 'An action that calls the server').tap();
  platform.control.answerNext(path, { code: 3500, msg: '需要验证码' });
  await button(page, '确定').tap();
  const popup = page.getByRole('dialog', { name: '请输入TOTP验证码' });
  await app.press('111111');
  const before = platform.control.requests(path).length;
  await app.follow('brellonix://openApp/community');
  await expect(popup).toBeHidden();
  await expect(page.getByText('最热话题')).toBeVisible();
  expect(platform.control.requests(path)).toHaveLength(before);
});

test('repeated presses of a dialog button run its action once', async ({ app, page }) => {
  await page.clock.install();
  await app.open('Gallery', { params: { section: 'Alerts' } });
  await button(page, 'A slow action, run 0 times').tap();
  await expect(page.getByRole('alertdialog')).toBeVisible();
  await app.stopTime();
  for (let presses = 0; presses < 3; presses += 1) await button(page, '确定').tap();
  await page.clock.resume();
  await expect(page.getByRole('alertdialog')).toBeHidden();
  await expect(button(page, 'A slow action, run 1 times')).toBeVisible();
});

test('a loading toast blocks touches and closes with its screen', async ({ app, page }) => {
  await page.clock.install();
  await app.open('Gallery', { params: { section: 'Toasts' } });
  await expect(button(page, 'Success')).toBeVisible();
  await app.stopTime();
  await button(page, 'Load, then close the screen').tap();
  const loading = page.getByRole('progressbar', { name: '加载中...' });
  await expect(loading).toBeVisible();
  await page.getByText('Success').tap({ force: true });
  await page.clock.resume();
  await expect(loading).toBeHidden();
  await expect(page.getByText('流转成功')).toBeHidden();
  await button(page, 'Success').tap();
  await app.shows('流转成功');
});

test('closing the password popup or deleting a digit right after the sixth digit cancels the payment', async ({
  app,
  page,
}) => {
  await app.open('Gallery', { params: { section: 'Passwords' } });
  const popup = page.getByRole('dialog');
  const open = () => button(page, 'Transfer password').tap();
  /** Presses several buttons without a delay, before the password is submitted. */
  const pressAtOnce = (names: string[]) =>
    popup.evaluate((dialog, labels) => {
      for (const label of labels) {
        dialog.querySelector<HTMLElement>(`[aria-label="${label}"]`)?.click();
      }
    }, names);

  await open();
  await app.press('12345');
  await pressAtOnce(['6', '关闭']);
  await expect(popup).toBeHidden();

  await open();
  await app.press('12345');
  await pressAtOnce(['6', '删除']);
  await expect(popup.getByLabel('5/6')).toBeVisible();
  await expect(page.getByText('Sent: nothing')).toBeAttached();

  await app.press('6');
  await app.shows('流转成功');
  await expect(page.getByText('Sent: 123456')).toBeVisible();
});

test('a sheet can be reopened or closed during its animation, and reports closing once', async ({
  app,
  page,
}) => {
  await app.open('Gallery', { params: { section: 'Popups' } });
  await button(page, 'Opened, closed and opened at once').tap();
  const done = page.getByRole('dialog').getByRole('button', { name: '提交' });
  await expect(done).toBeInViewport({ ratio: 1 });
  await done.tap();
  await expect(page.getByRole('dialog')).toBeHidden();

  await app.open('Gallery', { params: { section: 'Sheets' } });
  await button(page, 'Actions').first().tap();
  await app.back();
  await app.back();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page.getByText('Closed 1 times')).toBeVisible();
});

test('dialogs can be used by keyboard, and return the focus when they close', async ({
  app,
  page,
}) => {
  const { keyboard } = page;
  await app.open('Gallery', { params: { section: 'Passwords' } });
  const opener = button(page, 'One-time code');
  await opener.focus();
  await keyboard.press('Enter');
  await keyboard.type('1234567');
  await keyboard.press('Backspace');
  await expect(page.getByLabel('5/6')).toBeVisible();
  await keyboard.type('6');
  await keyboard.press('Enter');
  await expect(page.getByText('Ended: confirmed')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(opener).toBeFocused();

  await keyboard.press('Enter');
  await keyboard.press('Tab');
  await expect(page.getByRole('dialog').getByRole('button', { name: '关闭' })).toBeFocused();
  await keyboard.press('Enter');
  await expect(page.getByText('Ended: confirmed, cancelled')).toBeVisible();
});

test('the second click of a double click does not close the opened sheet', async ({
  app,
  page,
}) => {
  await app.open('Gallery', { params: { section: 'Sheets' } });
  await button(page, 'Actions').first().dblclick();
  await page.getByRole('dialog').getByRole('button', { name: '拍照' }).tap();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page.getByText('Closed 1 times')).toBeVisible();
});
