/**
 * Takes a screenshot of a screen with data from the local platform:
 *
 *     npm run picture -- out.png Feedback '{"language":"en","width":320}'
 *
 * Options are those of `app.open` in the journeys, and `account`, `guest`, `width`, `height`,
 * `full` (full page), `notch` (simulates safe areas) and `wait` (ms). An optional fourth argument
 * names a module whose default export runs before the screenshot:
 * `export default async ({ app, page, platform, take }) => { … await take('menu'); }`.
 */
import path from 'node:path';
import { chromium, type Page } from '@playwright/test';
import type { RouteName } from '@/core/navigation/routes';
import { startPlatform, type Platform } from '../platform/server';
import { App } from '../tests/journey';
import { findChromium } from './chromium';
import { buildWeb } from './web-build';

type Steps = (context: {
  app: App;
  page: Page;
  platform: Platform;
  /** Takes an extra screenshot, saved as "out-NAME.png". */
  take: (name: string) => Promise<unknown>;
}) => Promise<void>;

const [out = 'picture.png', route, options = '{}', steps] = process.argv.slice(2);

const takePictures = async () => {
  const {
    account,
    guest,
    width = 390,
    height = 844,
    full,
    notch,
    wait = 1500,
    ...opening
  } = JSON.parse(options);
  const platform = await startPlatform({ port: 0, web: await buildWeb() });
  const browser = await chromium.launch({ executablePath: findChromium() });
  const page = await browser.newPage({
    viewport: { width, height },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    locale: 'zh-CN',
    timezoneId: 'Asia/Shanghai',
  });
  page.on('pageerror', error => console.error('The app threw:', error.message));
  page.on('console', message => {
    if (message.type() === 'error') console.error(message.text().slice(0, 500));
  });
  const app = new App(page, platform);
  if (notch) await app.addNotch();
  const take = (name: string) =>
    page.screenshot({ path: out.replace(/(\.png)?$/, `-${name}.png`), fullPage: full });
  try {
    if (!guest) await app.logIn(account);
    await app.open((route || undefined) as RouteName | undefined, opening);
    // the welcome picture has no text, but neither do some screens
    const isStarted = () => document.body.innerText.trim() || document.querySelector('iframe');
    await page.waitForFunction(isStarted).catch(() => undefined);
    await page.waitForTimeout(wait);
    if (steps) {
      const { default: run } = (await import(path.resolve(steps))) as { default: Steps };
      await run({ app, page, platform, take });
    }
    await page.screenshot({ path: out, fullPage: full });
  } finally {
    await browser.close();
    await platform.close();
  }
};

void takePictures();
