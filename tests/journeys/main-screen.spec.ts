import type { Page } from '@playwright/test';
import type { Platform } from '../../platform/server';
import { expect, test, type App } from '../journey';
import { openedScreens } from '../flows';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

const lastScreen = (platform: Platform) => openedScreens(platform).at(-1);

/** Account without a verified identity. */
const UNVERIFIED = '13400134000';

const openDrawer = (app: App) => app.finger.drag({ x: 12, y: 500 }, { x: 200, y: 510 });

test('a swipe opens the drawer, and its entries open their screens', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open('Tabbar');
  await expect(tab(page, '首页')).toBeVisible();

  await app.finger.drag({ x: 200, y: 500 }, { x: 350, y: 500 });
  await openDrawer(app);
  await expect(button(page, '扫一扫')).toBeVisible();
  await expect(tab(page, '首页')).toBeHidden();
  await app.back();
  await expect(tab(page, '首页')).toBeVisible();

  for (const [entry, screen, event] of [
    ['扫一扫', 'ScanCode', 'homepage_drawer_scan_code'],
    ['经纪人管理', 'Webview', 'homepage_drawer_agent_manage'],
    ['扫码签到', 'ScanCodeSignIn', 'homepage_drawer_scan_code_sign_in'],
  ] as const) {
    await button(page, '常用功能').tap();
    await button(page, entry).tap();
    await expect.poll(() => lastScreen(platform)).toBe(screen);
    expect(platform.control.events().filter(sent => sent.event === event)).toHaveLength(1);
    await app.back();
    await expect(button(page, entry)).toBeHidden();
  }

  await button(page, '常用功能').tap();
  await button(page, '切换工具主页').tap();
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).tap();
  await expect.poll(() => lastScreen(platform)).toBe('Preference');
});

test('a drawer released halfway slides back from that position', async ({ app, page }) => {
  const place = () => page.getByRole('tablist').evaluate(bar => bar.getBoundingClientRect().left);
  await page.clock.install();
  await app.logIn();
  await app.open('Tabbar');
  await expect(tab(page, '首页')).toBeVisible();
  await app.stopTime();
  const rest = await place();

  // released while still opening, but too slow to open
  await app.finger.drag({ x: 12, y: 500 }, { x: 100, y: 500 }, { duration: 500 });
  const out = await place();
  await page.clock.runFor(100);
  const back = await place();
  expect(back).toBeGreaterThan(rest + 10);
  expect(back).toBeLessThan(out - 10);
  await page.clock.runFor(1000);
  expect(await place()).toBe(rest);
});

test('the drawer shows the check-in status, and the chat for verified users', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn(UNVERIFIED);
  await app.open('Tabbar');
  await button(page, '常用功能').tap();
  await button(page, '签到状态').tap();
  await app.shows('您还没有签到');
  await button(page, '模型体验中心').tap();
  await button(page, '去认证').tap();
  await expect.poll(() => lastScreen(platform)).toBe('AuthCenter');

  await app.logIn();
  await app.open('Tabbar');
  await button(page, '常用功能').tap();
  await button(page, '模型体验中心').tap();
  await expect.poll(() => lastScreen(platform)).toBe('LibreChat');

  platform.control.setFeatures({ 'login.huaweiLiteLLMVisible': false });
  await app.open('Tabbar', { settings: { brand: 'HONOR' } });
  await expect(tab(page, '市场')).toBeVisible();
  await button(page, '常用功能').tap();
  await expect(button(page, '签到状态')).toBeVisible();
  await expect(button(page, '模型体验中心')).toBeHidden();
});

test('a link to a tab still opens it if the feature flags load late', async ({
  app,
  page,
  platform,
}) => {
  const flags = '/app-permissions/1.0.32-20261014.json';
  await app.logIn();
  platform.control.answerNext(flags, { hold: true });
  await app.open({ link: 'brellonix://openApp/markets' });
  await expect(tab(page, '首页')).toHaveAttribute('aria-selected', 'true');
  await expect(tab(page, '市场')).toBeHidden();
  platform.control.release(flags);
  await expect(tab(page, '市场')).toHaveAttribute('aria-selected', 'true');
});

test('feature flags add and remove tabs; the open tab stays selected', async ({
  app,
  page,
  platform,
}) => {
  const flags = '/app-permissions/1.0.32-20261014.json';
  /** The app reloads the feature flags when the device is back online. */
  const reconnect = async () => {
    await page.context().setOffline(true);
    await page.context().setOffline(false);
  };

  const tabs = page.getByRole('tablist').last().getByRole('tab');

  await app.logIn();
  platform.control.answerNext(flags, { hold: true });
  await app.open('Tabbar');
  await tab(page, '我的').tap();
  await expect(tabs).toHaveText(['首页', '我的']);
  platform.control.release(flags);
  await expect(tabs).toHaveText(['首页', '市场', '社区', '我的']);
  await expect(page.getByRole('tablist').last().getByRole('tab', { selected: true })).toHaveText(
    '我的',
  );

  await tab(page, '社区').tap();
  platform.control.setFeatures({ markets: false });
  await reconnect();
  await expect(tabs).toHaveText(['首页', '社区', '我的']);
  await expect(page.getByRole('tablist').last().getByRole('tab', { selected: true })).toHaveText(
    '社区',
  );
  platform.control.setFeatures({ community: false });
  await reconnect();
  await expect(page.getByRole('tablist').last().getByRole('tab', { selected: true })).toHaveText(
    '首页',
  );
});

test('no tab has content under the notch', async ({ app, page }) => {
  await app.addNotch({ top: 47 });
  await app.logIn();
  await app.open('Tabbar');
  for (const [name, first] of [
    ['首页', button(page, '常用功能')],
    ['市场', page.getByRole('button', { name: '搜索' }).last()],
    ['我的', page.getByText('陈晓岚').last()],
  ] as const) {
    await tab(page, name).tap();
    await expect(first).toBeVisible();
    expect((await first.boundingBox())?.y).toBeGreaterThan(47);
  }
});

test('a short pull does nothing, a longer one refreshes, the longest opens the game list', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn('13900139000');
  await app.open('Tabbar');
  const tip = page.getByText('下拉刷新', { exact: true });
  await expect(tip).toBeVisible();
  const atRest = await tip.boundingBox();
  /** Waits until the content is at rest, as a pull during the spring animation would start further down. */
  const pull = async (distance: number, hint: string) => {
    await expect.poll(() => tip.boundingBox()).toEqual(atRest);
    await app.finger.pull(undefined, {
      distance,
      meanwhile: () => expect(page.getByText(hint, { exact: true })).toBeVisible(),
    });
  };
  const first = '/user-assets/convertTotalAssetAmount';
  const reads = () => platform.control.requests(first).length;
  await expect.poll(reads).toBe(1);

  await pull(150, '下拉刷新');
  platform.control.answerNext(first, { hold: true });
  await pull(170, '松手刷新');
  await expect(page.getByText('正在刷新')).toBeVisible();
  await app.finger.pull();
  platform.control.release(first);
  await pull(310, '松手打开新页面');
  await expect.poll(() => lastScreen(platform)).toBe('GameList');
  expect(reads()).toBe(2);
});
