import { expect, type Page } from '@playwright/test';
import type { Platform } from '../platform/server';
import type { App } from './journey';

/** What a test is given: somebody's phone, and the platform that it talks to. */
type Phone = { app: App; page: Page; platform: Platform };

/** The screens that were opened, as analytics learnt of them. */
export const openedScreens = (platform: Platform) =>
  platform.control
    .events()
    .filter(({ event }) => event === '$screen')
    .map(({ properties }) => properties?.$screen_name);

/** Drags the handle of the captcha to the right: all the way unless a distance is given. */
export const dragHandle = async ({ app, page }: Phone, distance = 300) => {
  const { middle } = await app.finger.find(page.getByRole('slider'));
  // after a fling the browser takes the next tap for one that stops it
  await app.finger.drag(middle, { x: middle.x + distance, y: middle.y }, { rest: 100 });
};

/** The answer to the captcha picture that shows. */
export const readCaptcha = async ({ page, platform }: Pick<Phone, 'page' | 'platform'>) => {
  const address = await page.locator('img[src*="randomStr="]').last().getAttribute('src');
  const key = new URL(address ?? '').searchParams.get('randomStr') ?? '';
  await expect(async () => platform.control.captchaAnswer(key)).toPass();
  return platform.control.captchaAnswer(key);
};

/** Types the answer to the captcha, or another one, and drags the handle to its end. */
export const passCaptcha = async (phone: Phone, answer?: string) => {
  const right = await readCaptcha(phone);
  await phone.app.press(answer ?? right);
  await dragHandle(phone);
};

/** Asks for a code on the login screen that is open, and types it. */
export const logInByCode = async (phone: Phone, account = '13800138000') => {
  const { page, platform } = phone;
  const isEmail = account.includes('@');
  if (isEmail) await page.getByRole('tab', { name: '邮箱' }).tap();
  const field = page.getByLabel(isEmail ? '请输入邮箱' : '请输入手机号');
  await field.tap();
  await field.fill(account);
  const consent = page.getByRole('checkbox');
  if (!(await consent.isChecked())) await consent.tap();
  await page.getByRole('button', { name: /获取.+验证码/ }).tap();
  await passCaptcha(phone);
  await expect(page.getByText(`验证码已发送到 ${account}`)).toBeVisible();
  await page.getByLabel('请输入验证码').fill(platform.control.sentCode(account));
};

/** Starts the app for the first time, agrees to the notice, and logs in. */
export const enterAsNewcomer = async (phone: Phone, account?: string) => {
  await phone.app.open();
  await phone.page.getByRole('button', { name: '同意', exact: true }).tap();
  await logInByCode(phone, account);
  await phone.app.tells('登录成功');
};

/** Right after a wizard turned to a step, a press counts as the second tap of a double one. */
export const afterTurn = (page: Page) => page.waitForTimeout(350);

/** Selects the pool tab of a project page. The tap is repeated, since the tabs move while the page appears. */
export const openPool = async (page: Page) => {
  const tab = page.getByRole('tab', { name: '项目QEL池' });
  await expect(async () => {
    await tab.tap();
    await expect(tab).toHaveAttribute('aria-selected', 'true', { timeout: 1000 });
  }).toPass();
};
