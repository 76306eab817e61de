import type { Page } from '@playwright/test';
import type { App } from '../journey';
import { compare, type Measurement } from './bench';

declare global {
  interface Window {
    /** Milliseconds from each drawn frame to the next. */
    frameTimes: number[];
  }
}

const FRAME = 1000 / 60;
/** Points: some 350 of the 1,000 rows pass by. */
const WAY = 71_000;
/** Points a second: as fast as a thumb can throw a list. */
const SPEED = 9000;

const WATCH = `
  window.frameTimes = [];
  const watch = before => requestAnimationFrame(now => {
    window.frameTimes.push(now - before);
    watch(now);
  });
  watch(performance.now());
`;

/** The share of frames, in percent, that came too late while a list of the gallery flew by. */
const lostFrames = (section: string) => async (app: App, page: Page) => {
  await app.open('Gallery', { params: { section } });
  await page.getByText('No. 1000 ').waitFor();
  await page.evaluate(WATCH);
  const session = await page.context().newCDPSession(page);
  const gesture = { x: 195, y: 500, yDistance: -WAY, speed: SPEED };
  await session.send('Input.synthesizeScrollGesture', { ...gesture, gestureSourceType: 'mouse' });
  const frames = await page.evaluate(() => window.frameTimes);
  const due = frames.reduce((sum, time) => sum + Math.max(1, Math.round(time / FRAME)), 0);
  return (100 * (due - frames.length)) / due;
};

export const scrolling: Measurement = async ({ development: build }) => [
  await compare(
    'frames lost in a fling',
    '%',
    {
      app: { build, measure: lostFrames('ThousandRows') },
      bare: { build, measure: lostFrames('ThousandBareRows') },
    },
    3,
  ),
];
