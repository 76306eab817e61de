import { expect, type Page } from '@playwright/test';
import type { Platform } from '../platform/server';
import type { App } from './journey';

/** Fixtures of a journey. */
export type Fixtures = { app: App; page: Page; platform: Platform };

/** Names of the screens reported to analytics, in order. */
export const openedScreens = (platform: Platform) =>
  platform.control
    .events()
    .filter(({ event }) => event === '$screen')
    .map(({ properties }) => properties?.$screen_name);

/** Drags the captcha's slider; to its end by default. */
export const dragHandle = async ({ app, page }: Fixtures, distance = 300) => {
  const { middle } = await app.finger.find(page.getByRole('slider'));
  // the pause prevents a fling, after which the browser would use the next tap to stop it
  await app.finger.drag(middle, { x: middle.x + distance, y: middle.y }, { rest: 100 });
};

/** Reads the solution of the displayed captcha from the platform. */
export const readCaptcha = async ({ page, platform }: Pick<Fixtures, 'page' | 'platform'>) => {
  const address = await page.locator('img[src*="randomStr="]').last().getAttribute('src');
  const key = new URL(address ?? '').searchParams.get('randomStr') ?? '';
  await expect(async () => platform.control.captchaAnswer(key)).toPass();
  return platform.control.captchaAnswer(key);
};

/** Enters the captcha's solution, or a wrong one, and drags the slider. */
export const passCaptcha = async (fixtures: Fixtures, answer?: string) => {
  const solution = await readCaptcha(fixtures);
  await fixtures.app.press(answer ?? solution);
  await dragHandle(fixtures);
};

/** Requests a login code on the open login screen and enters it. */
export const logInByCode = async (fixtures: Fixtures, account = '13800138000') => {
  const { page, platform } = fixtures;
  const isEmail = account.includes('@');
  if (isEmail) await page.getByRole('tab', { name: '邮箱' }).tap();
  const field = page.getByLabel(isEmail ? '请输入邮箱' : '请输入手机号');
  await field.tap();
  await field.fill(account);
  const consent = page.getByRole('checkbox');
  if (!(await consent.isChecked())) await consent.tap();
  await page.getByRole('button', { name: /获取.+验证码/ }).tap();
  await passCaptcha(fixtures);
  await expect(page.getByText(`验证码已发送到 ${account}`)).toBeVisible();
  await page.getByLabel('请输入验证码').fill(platform.control.sentCode(account));
};

/** Starts the app for the first time, accepts the privacy policy and logs in. */
export const startAndLogIn = async (fixtures: Fixtures, account?: string) => {
  await fixtures.app.open();
  await fixtures.page.getByRole('button', { name: '同意', exact: true }).tap();
  await logInByCode(fixtures, account);
  await fixtures.app.shows('登录成功');
};

/**
 * Waits after a step change, as a press within this time is ignored as the second tap of a double
 * tap.
 */
export const afterStepChange = (page: Page) => page.waitForTimeout(350);

/** Selects the pool tab of a project page. Retries, as the tabs move while the page appears. */
export const openPool = async (page: Page) => {
  const tab = page.getByRole('tab', { name: '项目QEL池' });
  await expect(async () => {
    await tab.tap();
    await expect(tab).toHaveAttribute('aria-selected', 'true', { timeout: 1000 });
  }).toPass();
};

export type TransferAmounts = { money: string; quantity: string };

/** Enters the amounts of a transfer, opens its summary and accepts the agreement. */
export const fillTransfer = async (
  { app, page }: Pick<Fixtures, 'app' | 'page'>,
  { money, quantity }: TransferAmounts,
) => {
  await page.getByLabel('数额', { exact: true }).tap();
  await app.press(money);
  await page.getByLabel('流转数量', { exact: true }).tap();
  await app.press(quantity);
  await page.getByRole('button', { name: '流转', exact: true }).tap();
  await page.getByRole('button', { name: '确认流转', exact: true }).tap();
  const summary = page.getByRole('dialog', { name: '向 王立 流转' });
  await summary.getByRole('checkbox').tap();
  return summary;
};

/** Searches for the recipient 王立 and fills in the transfer. */
export const prepareTransfer = async (
  fixtures: Pick<Fixtures, 'app' | 'page'>,
  amounts = { money: '100', quantity: '12.5' },
) => {
  const { page } = fixtures;
  await page.getByRole('button', { name: '选择流转对象', exact: true }).tap();
  await page.getByLabel('输入昵称/用户名搜索').fill('13900139000');
  await page.getByRole('button', { name: /（王立）/ }).tap();
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).tap();
  return fillTransfer(fixtures, amounts);
};
