import { expect, test } from '../journey';
import { openedScreens } from '../flows';

test('no requests or analytics are sent before the user accepts the privacy policy', async ({
  app,
  page,
  platform,
}) => {
  await app.open();
  await expect(page.getByLabel('沃岚')).toBeVisible();
  const notice = page.getByRole('dialog', { name: '个人信息保护提示' });
  await notice.getByRole('link', { name: '用户协议' }).tap();
  await app.back();
  await notice.getByRole('button', { name: '不同意' }).tap();

  const warning = page.getByRole('dialog', { name: '温馨提示' });
  await expect(warning.getByText('您需要同意以上协议后')).toBeVisible();
  expect(platform.control.requests('/app/getLastVersion')).toEqual([]);
  expect(platform.control.events()).toEqual([]);
  await warning.getByRole('button', { name: '同意并继续' }).tap();
  await expect.poll(() => openedScreens(platform)).toEqual(['CodeLogin']);
  expect(platform.control.requests('/app/getLastVersion')).toHaveLength(1);

  await app.open();
  await expect.poll(() => openedScreens(platform).slice(1)).toEqual(['CodeLogin']);
});

test('an optional update is offered once, a forced one until it is installed', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  platform.control.publish('9.0.0', { notes: '全新首页\r\n流转确认更快' });
  await app.open();
  const dialog = page.getByRole('dialog', { name: '发现新版本' });
  await expect(dialog.getByText('9.0.0')).toBeVisible();
  expect(openedScreens(platform)).toEqual([]);
  await dialog.getByRole('button', { name: '稍后再说' }).tap();
  await expect.poll(() => openedScreens(platform)).toEqual(['Home']);
  await app.open();
  await expect.poll(() => openedScreens(platform)).toEqual(['Home', 'Home']);
  expect(platform.control.requests('/app/getLastVersion')).toHaveLength(1);

  await app.store({ 'version-update:dismiss-until': '0' });
  const apkUrl = 'https://download.varnel.example/releases/android/varnel-9.0.0.apk';
  platform.control.answerNext('/app/getLastVersion', {
    data: { Android: { latestVersion: '9.0.0', updateType: 'force', apkUrl } },
  });
  await app.open({ simulate: { links: 'refused' } });
  await expect(dialog).toBeVisible();
  await expect(dialog.getByRole('button', { name: '稍后再说' })).toBeHidden();
  await app.back();
  await dialog.getByRole('button', { name: '立即更新' }).tap();
  const alert = page.getByRole('alertdialog', { name: '温馨提示' });
  await expect(alert.getByText('https://download.varnel.example/releases/androi...')).toBeVisible();
  await alert.getByRole('button', { name: '复制链接' }).tap();
  await app.shows('复制成功');
  await expect(dialog).toBeVisible();
  expect(openedScreens(platform)).toEqual(['Home', 'Home']);
});

test('a link that starts the app waits for consent and login', async ({ app, page, platform }) => {
  const link = 'brellonix://openApp?type=faq&id=12';
  await app.open({ link });
  await page.getByRole('button', { name: '同意', exact: true }).tap();
  await expect.poll(() => openedScreens(platform)).toEqual(['CodeLogin']);

  await app.logIn();
  await app.open({ link });
  await expect.poll(() => openedScreens(platform).slice(1)).toEqual(['Home', 'FaqArticleDetail']);
  await app.back();
  await expect.poll(() => openedScreens(platform).slice(3)).toEqual(['Home']);
});

test('a link opens its screen in the running app', async ({ app, platform }) => {
  await app.logIn();
  await app.open();
  await expect.poll(() => openedScreens(platform)).toEqual(['Home']);
  await app.follow('https://elsewhere.example/openApp?type=faq&id=7');
  await app.follow('rudodedidodiz://openApp?type=faq&id=7');
  await expect.poll(() => openedScreens(platform)).toEqual(['Home', 'FaqArticleDetail']);
});

test('the Singapore App Store selects the overseas edition permanently', async ({ app, page }) => {
  await app.open({ os: 'ios', simulate: { storefront: 'SGP' } });
  const notice = page.getByRole('dialog', { name: 'Personal Information Protection Prompt' });
  await expect(notice).toBeVisible();
  await app.open({ os: 'ios', simulate: { storefront: 'offline' } });
  await expect(notice).toBeVisible();
});

test('the app starts even if the App Store never responds', async ({ app, page }) => {
  await app.open({ os: 'ios', simulate: { storefront: 'hanging' } });
  await expect(page.getByRole('dialog', { name: '个人信息保护提示' })).toBeVisible();
});

test('over-the-air updates are only installed if the user accepts', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open({ simulate: { update: 'available' } });
  const offer = page.getByRole('alertdialog', { name: '发现新内容' });
  await offer.getByRole('button', { name: '稍后' }).tap();
  await expect.poll(() => openedScreens(platform)).toEqual(['Home']);

  await app.open({ simulate: { update: 'available' } });
  await offer.getByRole('button', { name: '立即更新' }).tap();
  await page.waitForURL(/simulate.update=none/);
});

test('testers can change the environment for the next start', async ({ app, page }) => {
  const choose = async (from: string, to: RegExp) => {
    await app.open('Gallery', { params: { section: 'Start' } });
    await page.getByRole('button', { name: from, exact: true }).tap();
    await page.getByRole('radio', { name: to }).tap();
    await page.getByRole('button', { name: '确定' }).tap();
    await page.waitForURL('about:blank');
  };
  await choose('dev', /singapore/);
  await choose('singapore', /恢复默认环境/);
  await app.open('Gallery', { params: { section: 'Start' } });
  await expect(page.getByRole('button', { name: 'dev', exact: true })).toBeVisible();
});
