import { speedAfter } from './touch-path';

/** Path along the x axis. */
const path = (...points: [time: number, x: number][]) =>
  points.map(([time, x]) => ({ time, x, y: 0 }));

test.each([
  ['steady movement', path([0, 0], [16, 16], [32, 32], [48, 48], [64, 64], [80, 80]), 90, 1000],
  [
    'touch events at uneven intervals',
    path([0, 0], [38, 38], [40, 76], [78, 78], [80, 80]),
    90,
    1000,
  ],
  ['a single late event on a busy phone', path([0, 0], [250, 250]), 260, 1000],
  ['two late events with the same timestamp', path([0, 0], [250, 200], [250, 250]), 250, 1000],
  ['reversed direction', path([0, 0], [50, 100], [100, 50]), 110, -1000],
  ['finger at rest before it is lifted', path([0, 0], [50, 50], [100, 100]), 200, 0],
  ['no movement', path([0, 0]), 10, 0],
])('%s', (_, points, releaseTime, speed) => {
  expect(speedAfter(points, releaseTime).x).toBeCloseTo(speed);
});
