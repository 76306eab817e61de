import type { Locator, Page } from '@playwright/test';
import type { App } from '../journey';
import { compare, type Measurement } from './bench';

const RECORD_PRESSES = `
  window.presses = [];
  new PerformanceObserver(list => window.presses.push(...list.getEntries()))
    .observe({ type: 'event', durationThreshold: 16 });
`;

/** Time for pending work to settle. */
const SETTLE_MS = 1000;

/**
 * Milliseconds from a press until the opened screen is painted. The screen is opened once before,
 * as the browser then compiles its code.
 */
const measureOpening = async (app: App, page: Page, control: Locator, onScreen: Locator) => {
  await control.tap();
  await onScreen.waitFor();
  await app.back();
  await page.waitForTimeout(SETTLE_MS);
  await page.evaluate(RECORD_PRESSES);
  await control.tap();
  await onScreen.waitFor();
  await page.waitForFunction('window.presses.length > 0');
  return page.evaluate<number>('Math.max(...window.presses.map(({ duration }) => duration))');
};

const passwordLogin = async (app: App, page: Page) => {
  await app.open('CodeLogin');
  const link = (name: string) => page.getByRole('link', { name });
  return measureOpening(app, page, link('密码登录'), link('验证码登录'));
};

const settings = async (app: App, page: Page) => {
  await app.logIn();
  await app.open('Tabbar');
  await page.getByRole('tab', { name: '我的' }).tap();
  await page.getByRole('button', { name: /陈晓岚/ }).tap();
  const button = page.getByRole('button', { name: '设置' });
  return measureOpening(app, page, button, page.getByRole('heading', { name: '设置' }));
};

export const screens: Measurement = async ({ development: build }) => [
  await compare('code login to password login', 'ms', {
    app: { build, measure: passwordLogin },
  }),
  await compare('home page to settings', 'ms', { app: { build, measure: settings } }),
];
