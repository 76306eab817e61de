import type { Browser, Page } from '@playwright/test';
import { startPlatform } from '../../platform/server';

/** One line of the printed table. `bare` is the same without the app, measured in the same run. */
export type Row = { what: string; app: string; bare?: string };

export type Measurement = (bench: Bench) => Promise<Row[]>;

/** Folders with builds of the app; `empty` is a browser app that shows a single word. */
export type Builds = Record<'production' | 'development' | 'empty' | 'android' | 'ios', string>;

/** How many times slower than this machine a phone's processor is taken to be. */
const SLOWER = 4;

export class Bench {
  constructor(
    private readonly browser: Browser,
    readonly builds: Builds,
  ) {}

  /** Measures on a slow phone, each time a fresh one, and gives the middle result. */
  async median(
    build: 'production' | 'development' | 'empty',
    measure: (page: Page, address: string) => Promise<number>,
    rounds = 5,
  ) {
    const results: number[] = [];
    for (let round = 0; round < rounds; round += 1) {
      const platform = await startPlatform({ port: 0, web: this.builds[build] });
      const page = await this.browser.newPage({
        viewport: { width: 390, height: 844 },
        isMobile: true,
        hasTouch: true,
      });
      const session = await page.context().newCDPSession(page);
      await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
      results.push(await measure(page, platform.address));
      await page.close();
      await platform.close();
    }
    return results.sort((a, b) => a - b)[Math.floor(rounds / 2)] ?? NaN;
  }
}
