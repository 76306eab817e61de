import { expect, test } from '../journey';

test('a new language applies to all open screens and after a restart', async ({ app, page }) => {
  await app.logIn();
  await app.open('Tabbar');
  await page.getByRole('tab', { name: '我的' }).tap();
  await page.getByRole('button', { name: /陈晓岚/ }).tap();
  await page.getByRole('button', { name: '设置' }).tap();
  await page.getByRole('button', { name: /^语言设置/ }).tap();
  await expect(page.getByRole('radio', { checked: true })).toHaveText('简体中文');
  await page.getByRole('radio', { name: 'English' }).tap();

  await expect(page.getByRole('heading', { name: 'Settings' })).toBeVisible();
  await expect(page.getByRole('radio')).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Language English' })).toBeVisible();
  await app.back();
  await expect(page.getByText('My Articles')).toBeVisible();
  await app.back();
  await expect(page.getByRole('tablist').last().getByRole('tab')).toHaveText([
    'Home',
    'Markets',
    'Community',
    'Account',
  ]);
  await app.open();
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
});

test('the overseas edition has no notification settings', async ({ app, page }) => {
  await app.logIn();
  await app.open('Settings', { env: 'singapore', params: { tab: 'about' } });
  await expect(page.getByRole('button', { name: 'About Us' })).toBeVisible();
  await page.getByRole('tab', { name: 'User Settings' }).tap();
  await expect(page.getByRole('button', { name: 'FAQs' })).toBeVisible();
  await expect(page.getByText('Notifications')).toBeHidden();
});
