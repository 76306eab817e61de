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

/** Time without long tasks after which the processor counts as idle. */
const IDLE_MS = 500;

/** Time after the first paint in which even a busy machine has loaded the rest of the app. */
const LOADING_MS = 5000;

/**
 * Performance entries of a start, in order: paints, long tasks, and loaded scripts, which cause
 * more tasks once they arrive.
 */
const recordStart = async (app: App, page: Page) => {
  await page.addInitScript(() => {
    window.entries = [];
    new PerformanceObserver(list => {
      for (const entry of list.getEntries()) {
        if (entry.entryType !== 'resource' || entry.name.endsWith('.js'))
          window.entries.push(entry);
      }
    }).observe({ entryTypes: ['paint', 'longtask', 'resource'] });
  });
  await app.open();
  await page.waitForFunction(name => window.entries.some(entry => entry.name === name), PAINTED);
  await page.waitForTimeout(LOADING_MS);
  const entries: Entry[] = await page.evaluate(() => window.entries.map(entry => entry.toJSON()));
  entries.sort((a, b) => a.startTime - b.startTime);
  return { entries, painted: entries.find(({ name }) => name === PAINTED)?.startTime ?? NaN };
};

const firstPaint = async (app: App, page: Page) => (await recordStart(app, page)).painted;

/** Milliseconds until the processor is idle and the app responds to touches. */
const idleProcessor = async (app: App, page: Page) => {
  const { entries, painted } = await recordStart(app, page);
  let usable = painted;
  for (const { startTime, duration } of entries) {
    if (startTime < usable + IDLE_MS) usable = Math.max(usable, startTime + duration);
  }
  return usable;
};

/** Excludes the time for which the welcome screen then stays visible. */
export const startUp: Measurement = async ({ production, empty }) => [
  await compare('start to welcome screen', 'ms', {
    app: { build: production, measure: firstPaint },
    baseline: { build: empty, measure: firstPaint },
  }),
  await compare('start to idle processor', 'ms', {
    app: { build: production, measure: idleProcessor },
    baseline: { build: empty, measure: idleProcessor },
  }),
];
