import type { Page } from '@playwright/test';
import { expect, test, type App } from '../journey';

/** Opens the scanner from the drawer of the main screen. */
const openScanner = async (app: App, page: Page, simulate?: Record<string, string>) => {
  await app.logIn();
  await app.open('Tabbar', { language: 'en', simulate });
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
  await app.finger.drag({ x: 12, y: 500 }, { x: 200, y: 510 });
  await page.getByText('Scan', { exact: true }).tap();
  await page.getByRole('button', { name: '继续' }).tap();
  return page.getByRole('textbox', { name: 'QR code' });
};

test('the scanner reads QR codes from images, checks in once, and continues after an unsupported code', async ({
  app,
  page,
  platform,
}) => {
  const text = await openScanner(app, page);

  await page.getByRole('button', { name: 'Turn the torch on' }).tap();
  await page.getByRole('button', { name: 'Turn the torch off' }).tap();
  await expect(page.getByRole('button', { name: 'Turn the torch on' })).toBeVisible();

  await text.fill('tel:10086');
  await text.press('Enter');
  await expect(page.getByText('Unable to recognize the link')).toBeVisible();
  // scanning continues after the dialog is closed without a button
  await app.back();
  await expect(text).toBeEnabled();

  const codes = await page.context().newPage();
  await codes.goto(`${platform.address}/control/printed-codes`);
  const picture = await codes.getByAltText('Check in to the event').screenshot();
  await codes.close();
  platform.control.answerNext('/app/user/registration', { status: 503 });
  const chooser = page.getByLabel('Picture of a QR code');
  const show = () =>
    chooser.setInputFiles({ name: 'code.png', mimeType: 'image/png', buffer: picture });
  await expect(chooser).toBeEnabled();
  await show();
  await expect.poll(() => platform.control.requests('/app/user/registration')).toHaveLength(1);
  await expect(chooser).toBeEnabled();
  await show();
  await app.shows('Sign in successful');
  await expect(text).toBeHidden();
});

test('scanned web pages open in the system browser', async ({ app, page }) => {
  const link = 'https://www.varnel.example/offer';
  const scan = async (simulate?: Record<string, string>) => {
    const text = await openScanner(app, page, simulate);
    await text.fill(link);
    await text.press('Enter');
    await expect(
      page.getByText(`Do you want to open the current link in browser? [${link}]`),
    ).toBeVisible();
    return text;
  };
  const confirm = page.getByRole('button', { name: 'Confirm' });
  await page.context().route(link, route => route.fulfill({ body: '' }));

  let text = await scan();
  const opened = page.waitForEvent('popup');
  await confirm.tap();
  const browser = await opened;
  await browser.waitForURL(link);
  await browser.close();
  await expect(text).toBeHidden();
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();

  text = await scan({ links: 'refused' });
  await confirm.tap();
  await page.getByRole('button', { name: 'Rescan' }).tap();
  await expect(text).toBeEnabled();
});

test('a confirmed QR code logs a browser in; after an error the user can scan again', async ({
  app,
  page,
  platform,
}) => {
  const text = await openScanner(app, page, { torch: 'none' });
  await expect(text).toBeVisible();
  await expect(page.getByRole('button', { name: 'Turn the torch on' })).toBeHidden();
  const confirm = page.getByRole('button', { name: 'Confirm Login' });
  const scan = async () => {
    await text.fill('/system/auth/validateUser?code=a%26b%23c');
    await text.press('Enter');
  };
  const path = '/system/auth/validateUser';
  await scan();
  platform.control.answerNext(path, { code: 500, msg: 'Too late' });
  await confirm.tap();
  await expect(page.getByText('Too late, Please rescan')).toBeVisible();
  await page.getByRole('button', { name: 'Rescan' }).tap();

  await scan();
  await app.loseRequest(path);
  await confirm.tap();
  await expect(page.getByText(/^Network error.*Please rescan$/)).toBeVisible();
  await page.getByRole('button', { name: 'Rescan' }).tap();

  await scan();
  platform.control.answerNext(path, { hold: true });
  await confirm.tap();
  await expect.poll(() => platform.control.requests(path)).toHaveLength(2);
  // the confirmed login cannot be cancelled, so users who leave are still notified
  await app.back();
  await expect(confirm).toBeHidden();
  platform.control.release(path);
  await app.shows('Login Successful');
  const sent = platform.control.requests(path);
  expect(sent.map(({ query }) => query.code)).toEqual(['a&b#c', 'a&b#c']);
});

test('scanning the QR code enables WeChat notifications, and expired codes are renewed', async ({
  app,
  page,
  platform,
}) => {
  await page.clock.install();
  await app.logIn();
  await app.open('Notification');
  const row = page.getByRole('button', { name: /微信服务号通知/ });
  await row.tap();
  await expect(page.getByText(/二维码在.*秒后过期/)).toBeVisible();

  const first = platform.control.requests('/system/wechat/serviceAccount/qrcode').length;
  platform.control.setTime(Date.now() + 121_000);
  await page.clock.runFor(5000);
  await expect
    .poll(() => platform.control.requests('/system/wechat/serviceAccount/qrcode').length)
    .toBe(first + 1);

  platform.control.followServiceAccount('taken');
  await page.clock.runFor(5000);
  await app.shows('该微信已绑定其他账号，无法绑定');
  await expect(row).toContainText('已关闭');
  await page.clock.runFor(1000);

  await row.tap();
  await expect(page.getByText(/秒后过期/)).toBeVisible();
  platform.control.followServiceAccount();
  await page.clock.runFor(5000);
  await expect(row).toContainText('已开启');
  await page.clock.runFor(1000);

  await row.tap();
  await app.loseAnswer('/system/wechat/serviceAccount/unbind');
  await page.getByRole('button', { name: '关闭', exact: true }).tap();
  await app.shows('已关闭');
  await expect(row).toContainText('已关闭');
  await page.clock.runFor(1000);

  // scanned, but the dialog is closed before the next poll
  await row.tap();
  await expect(page.getByText(/秒后过期/)).toBeVisible();
  await page.clock.runFor(1000);
  platform.control.followServiceAccount();
  await page.getByRole('button', { name: '关闭', exact: true }).tap();
  await expect(row).toContainText('已开启');
});

test('WeChat notifications are not shown as disabled while their status is unknown', async ({
  app,
  page,
  platform,
}) => {
  platform.control.answerNext('/system/wechat/serviceAccount/status', { status: 503 });
  await app.logIn();
  await app.open('Notification');
  const reload = page.getByRole('link', { name: '重新加载' });
  const row = page.getByRole('button', { name: /微信服务号通知/ });
  await expect(reload).toBeVisible();
  await expect(row).toHaveText('微信服务号通知-');
  await row.tap();
  await reload.tap();
  await expect(row).toContainText('已关闭');
  expect(platform.control.requests('/system/wechat/serviceAccount/qrcode')).toHaveLength(0);
});

test('the status of a closed QR code is ignored', async ({ app, page, platform }) => {
  await app.logIn();
  await app.open('Notification');
  const codes = '/system/wechat/serviceAccount/qrcode';
  const states = `${codes}/status/*`;
  const row = page.getByRole('button', { name: /微信服务号通知/ });
  platform.control.answerNext(states, { hold: true, data: 'EXPIRED' });
  await row.tap();
  await expect.poll(() => platform.control.requests(states)).toHaveLength(1);
  await page.getByRole('button', { name: '关闭', exact: true }).tap();
  await expect(page.getByText(/秒后过期/)).toBeHidden();

  const answered = page.waitForResponse(/qrcode\/status/);
  platform.control.release(states);
  await (await answered).finished();
  await row.tap();
  await expect(page.getByText(/秒后过期/)).toBeVisible();
  // one code per tap, and no renewal of the first
  expect(platform.control.requests(codes)).toHaveLength(2);
});

test('a failed check for updates shows an error', async ({ app, page, platform }) => {
  await app.logIn();
  await app.open('AboutUs', { language: 'en' });
  const check = page.getByRole('button', { name: 'Check for Updates' });
  platform.control.answerNext('/app/getLastVersion', { status: 503 });
  await check.tap();
  await app.shows('Network error');
  await check.tap();
  await expect(page.getByText('You are using the latest version')).toBeVisible();
});

test('a video is downloaded once, and error responses are not cached', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  const stream = '/system/file/stream';
  platform.control.answerNext(stream, { code: 500, msg: 'No' });
  const video = { params: { url: '/web-images/opening.mp4' } };
  await app.open('VideoPlay', video);
  await page.getByRole('button', { name: '点击重试' }).tap();
  await expect(page.locator('video')).toBeVisible();
  expect(platform.control.requests(stream)).toHaveLength(2);

  await app.open('VideoPlay', video);
  await expect(page.locator('video')).toBeVisible();
  expect(platform.control.requests(stream)).toHaveLength(2);
});
