import { speedAfter } from './finger-way';

/** Places along a line, as time and distance. */
const way = (...places: [time: number, x: number][]) =>
  places.map(([time, x]) => ({ time, x, y: 0 }));

test.each([
  ['a steady finger', way([0, 0], [16, 16], [32, 32], [48, 48], [64, 64], [80, 80]), 90, 1000],
  ['one that is told of unevenly', way([0, 0], [38, 38], [40, 76], [78, 78], [80, 80]), 90, 1000],
  ['one that a busy phone tells of once', way([0, 0], [250, 250]), 260, 1000],
  ['and twice at the same moment', way([0, 0], [250, 200], [250, 250]), 250, 1000],
  ['one that turned back', way([0, 0], [50, 100], [100, 50]), 110, -1000],
  ['one that came to rest', way([0, 0], [50, 50], [100, 100]), 200, 0],
  ['one that never moved', way([0, 0]), 10, 0],
])('%s', (_, places, lifted, speed) => {
  expect(speedAfter(places, lifted).x).toBeCloseTo(speed);
});
