import { expect, test } from '../journey';
import { startAndLogIn, openedScreens, passCaptcha } from '../flows';

test('first login, change of language, logout and second login', async ({
  app,
  page,
  platform,
}) => {
  const account = '13800138000';
  const fixtures = { app, page, platform };
  const button = (name: string) => page.getByRole('button', { name, exact: true });

  await startAndLogIn(fixtures, account);
  await expect.poll(() => openedScreens(platform).at(-1)).toBe('Preference');
  expect(platform.control.requests('/app/getLastVersion')).toHaveLength(1);

  await button('跳过').tap();
  await page.getByRole('tab', { name: '我的' }).tap();
  await page.getByRole('button', { name: /陈晓岚/ }).tap();
  await button('设置').tap();
  await page.getByRole('button', { name: /^语言设置/ }).tap();
  await page.getByRole('radio', { name: 'English' }).tap();
  await expect(page.getByRole('heading', { name: 'Settings' })).toBeVisible();

  await button('Log Out').tap();
  const alert = page.getByRole('alertdialog', { name: 'Tips' });
  await alert.getByRole('button', { name: 'Cancel' }).tap();
  await expect(alert).toBeHidden();
  await button('Log Out').tap();
  await alert.getByRole('button', { name: 'Log Out' }).tap();

  await expect(page.getByLabel('Please enter phone number')).toHaveValue(account);
  await button('Get SMS Code').tap();
  await passCaptcha(fixtures);
  await expect(page.getByText(`Verification code has been sent to ${account}`)).toBeVisible();
  await page.getByLabel('Please enter verify code').fill(platform.control.sentCode(account));
  await app.shows('Logged in successfully');
  await expect.poll(() => openedScreens(platform).at(-1)).toBe('Home');
  await app.open();
  await expect(page.getByRole('tab', { selected: true })).toHaveText('Home');
});
