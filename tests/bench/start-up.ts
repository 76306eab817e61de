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

/** Milliseconds after the first picture in which even a busy machine has read the rest of the app. */
const START_MS = 5000;

/**
 * What the browser tells of a start, in order: when something was drawn, when the processor was busy, and
 * when code was fetched, since it is busy again once that has arrived.
 */
const watchStart = async (app: App, page: Page) => {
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
  await page.waitForTimeout(START_MS);
  const entries: Entry[] = await page.evaluate(() => window.entries.map(entry => entry.toJSON()));
  entries.sort((a, b) => a.startTime - b.startTime);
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
