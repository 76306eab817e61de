import type { Page } from '@playwright/test';
import type { App } from '../journey';
import { compare, type Measurement } from './bench';

declare global {
  interface Window {
    /** Time between two rendered frames, in milliseconds. */
    frameTimes: number[];
  }
}

const FRAME_MS = 1000 / 60;
/** Scroll distance in points, which passes about 350 of the 1,000 rows. */
const DISTANCE = 71_000;
/** Points per second: the fastest fling of a thumb. */
const SPEED = 9000;

const RECORD_FRAMES = `
  window.frameTimes = [];
  const watch = before => requestAnimationFrame(now => {
    window.frameTimes.push(now - before);
    watch(now);
  });
  watch(performance.now());
`;

/** Percentage of dropped frames while a list of the gallery scrolls. */
const lostFrames = (section: string) => async (app: App, page: Page) => {
  await app.open('Gallery', { params: { section } });
  await page.getByText('No. 1000 ').waitFor();
  await page.evaluate(RECORD_FRAMES);
  const session = await page.context().newCDPSession(page);
  const gesture = { x: 195, y: 500, yDistance: -DISTANCE, speed: SPEED };
  await session.send('Input.synthesizeScrollGesture', { ...gesture, gestureSourceType: 'mouse' });
  const frames = await page.evaluate(() => window.frameTimes);
  const due = frames.reduce((sum, time) => sum + Math.max(1, Math.round(time / FRAME_MS)), 0);
  return (100 * (due - frames.length)) / due;
};

export const scrolling: Measurement = async ({ development: build }) => [
  await compare(
    'frames dropped in a fling',
    '%',
    {
      app: { build, measure: lostFrames('ThousandRows') },
      baseline: { build, measure: lostFrames('ThousandBareRows') },
    },
    3,
  ),
];
