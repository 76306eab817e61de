import type { Page } from '@playwright/test';
import type { App } from '../journey';
import { compare, type Measurement } from './bench';

type Entry = { name: string; startTime: number; duration: number };

declare global {
  interface Window {
    entries: PerformanceEntry[];
  }
}

const PAINTED = 'first-contentful-paint';

/** Milliseconds without long tasks after which the processor counts as free. */
const QUIET_MS = 500;

/** What the browser tells of a start: when something was drawn, and when the processor was busy. */
const watchStart = async (app: App, page: Page) => {
  await page.addInitScript(() => {
    window.entries = [];
    new PerformanceObserver(list => window.entries.push(...list.getEntries())).observe({
      entryTypes: ['paint', 'longtask'],
    });
  });
  await app.open();
  await page.waitForFunction(name => window.entries.some(entry => entry.name === name), PAINTED);
  await page.waitForTimeout(2 * QUIET_MS);
  const entries: Entry[] = await page.evaluate(() => window.entries.map(entry => entry.toJSON()));
  return { entries, painted: entries.find(({ name }) => name === PAINTED)?.startTime ?? NaN };
};

/** Milliseconds until the first picture is drawn. */
const firstPicture = async (app: App, page: Page) => (await watchStart(app, page)).painted;

/** Milliseconds until the processor is free to answer a finger as well. */
const freeProcessor = async (app: App, page: Page) => {
  const { entries, painted } = await watchStart(app, page);
  let usable = painted;
  for (const { startTime, duration } of entries) {
    if (startTime < usable + QUIET_MS) usable = Math.max(usable, startTime + duration);
  }
  return usable;
};

/** What the app itself needs: how long the welcome picture then stays is no matter of speed. */
export const startUp: Measurement = async ({ production, empty }) => [
  await compare('start to welcome picture', 'ms', {
    app: { build: production, measure: firstPicture },
    bare: { build: empty, measure: firstPicture },
  }),
  await compare('start to a free processor', 'ms', {
    app: { build: production, measure: freeProcessor },
    bare: { build: empty, measure: freeProcessor },
  }),
];
