import { chromium, type Page } from '@playwright/test';
import { startPlatform } from '../../platform/server';
import { findChromium } from '../../scripts/chromium';
import { App } from '../journey';

/** One line of the printed table. `bare` is the same without the app. */
type Row = { what: string; app: string; bare?: string };

export type Measurement = (builds: Builds) => Promise<Row[]>;

/** Folders with builds of the app; `empty` is a browser app that shows a single word. */
export type Builds = Record<'production' | 'development' | 'empty' | 'android' | 'ios', string>;

type Trial = { build: string; measure: (app: App, page: Page) => Promise<number> };

/** How many times slower than this machine a phone's processor is taken to be. */
const SLOWER = 4;

/** Phones get the app compiled. A browser with a profile keeps what it has compiled after so many starts. */
const STARTS = 3;

const takePhone = async ({ build, measure }: Trial) => {
  const platform = await startPlatform({ port: 0, web: build });
  const browser = await chromium.launchPersistentContext('', {
    executablePath: findChromium(),
    viewport: { width: 390, height: 844 },
    isMobile: true,
    hasTouch: true,
  });
  for (let start = 0; start < STARTS; start += 1) {
    const page = await browser.newPage();
    await page.goto(platform.address, { waitUntil: 'networkidle' });
    await page.close();
  }
  const results: number[] = [];
  return {
    tryAgain: async () => {
      const page = await browser.newPage();
      const session = await browser.newCDPSession(page);
      await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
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
 * The middle results of several starts on a slow phone. The app and what it is compared with take turns, so
 * that whatever else runs on this machine slows both.
 */
export const compare = async (
  what: string,
  unit: 'ms' | '%',
  trials: { app: Trial; bare?: Trial },
  rounds = 5,
): Promise<Row> => {
  const app = await takePhone(trials.app);
  const bare = trials.bare && (await takePhone(trials.bare));
  for (let round = 0; round < rounds; round += 1) {
    await app.tryAgain();
    await bare?.tryAgain();
  }
  await app.close();
  await bare?.close();
  const written = (value: number) => `${Math.round(value)} ${unit}`;
  return { what, app: written(app.median()), bare: bare && written(bare.median()) };
};
