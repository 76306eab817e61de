import type { Page } from '@playwright/test';
import type { Measurement } from './bench';

type Entry = { name: string; startTime: number; duration: number };

declare global {
  interface Window {
    entries: PerformanceEntry[];
  }
}

const PAINTED = 'first-contentful-paint';

/** Milliseconds without long tasks after which the processor counts as free. */
const QUIET = 500;

/** Milliseconds until something is drawn and the processor is free to answer a finger. */
const firstUsable = async (page: Page, address: string) => {
  await page.addInitScript(() => {
    window.entries = [];
    new PerformanceObserver(list => window.entries.push(...list.getEntries())).observe({
      entryTypes: ['paint', 'longtask'],
    });
  });
  await page.goto(address);
  await page.waitForFunction(name => window.entries.some(entry => entry.name === name), PAINTED);
  await page.waitForTimeout(3 * QUIET);
  const entries: Entry[] = await page.evaluate(() => window.entries.map(entry => entry.toJSON()));

  let usable = entries.find(entry => entry.name === PAINTED)?.startTime ?? NaN;
  for (const { startTime, duration } of entries) {
    if (startTime < usable + QUIET) usable = Math.max(usable, startTime + duration);
  }
  return usable;
};

export const startUp: Measurement = async bench => {
  const app = await bench.median('production', firstUsable);
  const bare = await bench.median('empty', firstUsable);
  return [
    {
      what: 'start to first usable screen',
      app: `${Math.round(app)} ms`,
      bare: `${Math.round(bare)} ms`,
    },
  ];
};
