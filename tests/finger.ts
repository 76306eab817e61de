import type { CDPSession, Locator, Page } from '@playwright/test';

type Point = { x: number; y: number };

type Drag = {
  /** Duration of the movement in milliseconds; short drags are flings. */
  duration?: number;
  /** Pause before the finger is lifted, in milliseconds, which prevents momentum. */
  rest?: number;
  /** Runs while the finger is still down. */
  meanwhile?: () => Promise<void>;
  /** Does not wait for the page to handle each move, so that a busy page receives many at once. */
  withoutWaiting?: boolean;
};

const FRAME_MS = 16;

const DIRECTIONS = {
  up: { x: 0, y: -1 },
  down: { x: 0, y: 1 },
  left: { x: -1, y: 0 },
  right: { x: 1, y: 0 },
} as const;

const wait = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds));

/**
 * Simulates one finger with real touch events, which also trigger the browser's own scrolling. The
 * events carry calculated timestamps, so that gestures have the same speed on a busy machine.
 */
export class Finger {
  /** Waits for a number of milliseconds, or until a point in time. */
  pass = (_milliseconds: number, moment: number) => wait(moment - Date.now());
  private session: Promise<CDPSession> | undefined;

  constructor(private readonly page: Page) {}

  private async touch(type: 'touchStart' | 'touchMove' | 'touchEnd', time: number, point?: Point) {
    this.session ??= this.page.context().newCDPSession(this.page);
    const touchPoints = point ? [{ x: point.x, y: point.y }] : [];
    const session = await this.session;
    await session.send('Input.dispatchTouchEvent', { type, touchPoints, timestamp: time / 1000 });
  }

  async drag(from: Point, to: Point, options: Drag = {}) {
    const { duration = 250, rest = 0, meanwhile, withoutWaiting } = options;
    const steps = Math.max(2, Math.round(duration / FRAME_MS));
    let time = Date.now();
    const pass = (milliseconds: number) => this.pass(milliseconds, (time += milliseconds));
    const touches: Promise<void>[] = [];
    const move = async (part: number) => {
      const point = { x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part };
      touches.push(this.touch(part ? 'touchMove' : 'touchStart', time, point));
      if (!withoutWaiting) await touches.at(-1);
    };

    await move(0);
    for (let step = 1; step <= steps; step += 1) {
      await pass(FRAME_MS);
      await move(step / steps);
    }
    if (rest) await pass(rest);
    await meanwhile?.();
    await Promise.all([...touches, this.touch('touchEnd', time)]);
  }

  /** Returns the bounds of an element, once it is stable and can be touched. */
  async find(element: Locator) {
    await element.tap({ trial: true });
    const box = await element.boundingBox();
    if (!box) throw new Error('The element is not visible');
    return { ...box, middle: { x: box.x + box.width / 2, y: box.y + box.height / 2 } };
  }

  /** Swipes over an element, or over the centre of the screen. */
  async swipe(
    direction: keyof typeof DIRECTIONS,
    { on, distance = 250, ...drag }: Drag & { on?: Locator; distance?: number } = {},
  ) {
    const { width, height } = this.screen();
    const { middle } = on ? await this.find(on) : { middle: { x: width / 2, y: height / 2 } };
    const { x, y } = DIRECTIONS[direction];
    const half = distance / 2;
    await this.drag(
      this.within({ x: middle.x - x * half, y: middle.y - y * half }),
      this.within({ x: middle.x + x * half, y: middle.y + y * half }),
      drag,
    );
  }

  /** Pulls a list down from its top and releases it after a pause. */
  async pull(list?: Locator, { distance = 220, ...drag }: Drag & { distance?: number } = {}) {
    const box = list ? await this.find(list) : { x: 0, y: 150, ...this.screen() };
    const from = { x: box.x + box.width / 2, y: box.y + 20 };
    await this.drag(
      from,
      { x: from.x, y: from.y + distance },
      { duration: 400, rest: 100, ...drag },
    );
  }

  async longPress(on: Locator, duration = 700) {
    const { middle } = await this.find(on);
    const time = Date.now();
    await this.touch('touchStart', time, middle);
    await Promise.all([
      // measured in the page, as the timers of a busy page are late
      this.page.evaluate(length => new Promise(done => setTimeout(done, length)), duration),
      this.pass(duration, time + duration),
    ]);
    await this.touch('touchEnd', time + duration);
  }

  private screen() {
    const size = this.page.viewportSize();
    if (!size) throw new Error('The page has no size');
    return size;
  }

  private within({ x, y }: Point) {
    const { width, height } = this.screen();
    const clamp = (value: number, end: number) => Math.min(Math.max(value, 5), end - 5);
    return { x: clamp(x, width), y: clamp(y, height) };
  }
}
