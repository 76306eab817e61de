import { chromium, type Page } from '@playwright/test';
import { startPlatform } from '../../platform/server';
import { findChromium } from '../../scripts/chromium';
import { App } from '../journey';

/** Row of the printed table. `baseline` is the same measurement without the app. */
type Row = { label: string; app: string; baseline?: string };

export type Measurement = (builds: Builds) => Promise<Row[]>;

/** Folders with builds of the app. `empty` is a browser app that only shows one word. */
export type Builds = Record<'production' | 'development' | 'empty' | 'android' | 'ios', string>;

type Trial = { build: string; measure: (app: App, page: Page) => Promise<number> };

/** CPU throttling that simulates a phone. */
const CPU_SLOWDOWN = 4;

/**
 * Number of starts after which the browser caches compiled code. Phones run the app precompiled.
 */
const WARM_UP_STARTS = 3;

const preparePhone = async ({ build, measure }: Trial) => {
  const platform = await startPlatform({ port: 0, web: build });
  const browser = await chromium.launchPersistentContext('', {
    executablePath: findChromium(),
    viewport: { width: 390, height: 844 },
    isMobile: true,
    hasTouch: true,
  });
  for (let start = 0; start < WARM_UP_STARTS; start += 1) {
    const page = await browser.newPage();
    await page.goto(platform.address, { waitUntil: 'networkidle' });
    await page.close();
  }
  const results: number[] = [];
  return {
    run: async () => {
      const page = await browser.newPage();
      const session = await browser.newCDPSession(page);
      await session.send('Emulation.setCPUThrottlingRate', { rate: CPU_SLOWDOWN });
      results.push(await measure(new App(page, platform), page));
      await page.close();
    },
    median: () => results.sort((a, b) => a - b)[Math.floor(results.length / 2)] ?? NaN,
    close: async () => {
      await browser.close();
      await platform.close();
    },
  };
};

/**
 * Median of several runs on a simulated slow phone. The app and its baseline alternate, so that
 * other load on this machine affects both.
 */
export const compare = async (
  label: string,
  unit: 'ms' | '%',
  trials: { app: Trial; baseline?: Trial },
  rounds = 5,
): Promise<Row> => {
  const app = await preparePhone(trials.app);
  const baseline = trials.baseline && (await preparePhone(trials.baseline));
  for (let round = 0; round < rounds; round += 1) {
    await app.run();
    await baseline?.run();
  }
  await app.close();
  await baseline?.close();
  const format = (value: number) => `${Math.round(value)} ${unit}`;
  return { label, app: format(app.median()), baseline: baseline && format(baseline.median()) };
};
