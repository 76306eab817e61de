import { chromium, type Page } from '@playwright/test';
import { startPlatform } from '../../platform/server';
import { findChromium } from '../../scripts/chromium';
import { App } from '../journey';

/** One line of the printed table. `bare` is the same without the app, measured in the same run. */
export type Row = { what: string; app: string; bare?: string };

export type Measurement = (builds: Builds) => Promise<Row[]>;

/** Folders with builds of the app; `empty` is a browser app that shows a single word. */
export type Builds = Record<'production' | 'development' | 'empty' | 'android' | 'ios', string>;

/** How many times slower than this machine a phone's processor is taken to be. */
const SLOWER = 4;

/** Phones get the app compiled. A browser with a profile keeps what it has compiled after so many starts. */
const STARTS = 3;

/** Measures on a slow phone, in a new start of the app each time, and gives the middle result. */
export const median = async (
  build: string,
  measure: (app: App, page: Page) => Promise<number>,
  rounds = 5,
) => {
  const platform = await startPlatform({ port: 0, web: build });
  const phone = await chromium.launchPersistentContext('', {
    executablePath: findChromium(),
    viewport: { width: 390, height: 844 },
    isMobile: true,
    hasTouch: true,
  });
  for (let start = 0; start < STARTS; start += 1) {
    const page = await phone.newPage();
    await page.goto(platform.address, { waitUntil: 'networkidle' });
    await page.close();
  }
  const results: number[] = [];
  for (let round = 0; round < rounds; round += 1) {
    const page = await phone.newPage();
    const session = await phone.newCDPSession(page);
    await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
    results.push(await measure(new App(page, platform), page));
    await page.close();
  }
  await phone.close();
  await platform.close();
  return results.sort((a, b) => a - b)[Math.floor(rounds / 2)] ?? NaN;
};
