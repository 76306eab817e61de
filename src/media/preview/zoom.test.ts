import { fitted, pageAfter, rested, shared, zoomed } from './zoom';

const FRAME = { width: 400, height: 800 };

test.each([
  ['a square', 1, { width: 400, height: 400 }],
  ['a very wide picture', 4, { width: 400, height: 100 }],
  ['a tall one, which takes four fifths of the height', 0.25, { width: 160, height: 640 }],
])('%s fits the screen', (_, ratio, size) => expect(fitted(ratio, FRAME)).toEqual(size));

test('what lies under the fingers stays there while it grows', () => {
  const point = { x: 100, y: -50 };
  const before = { scale: 1.5, x: 10, y: 20 };
  const after = zoomed(before, 3, point);
  const spot = ({ scale, x, y }: typeof before) => [(point.x - x) / scale, (point.y - y) / scale];
  expect(spot(after)).toEqual(spot(before));
});

const SQUARE = { width: 400, height: 400 };

test.each([
  ['inside', { scale: 3, x: 100, y: 50 }, { scale: 3, x: 100, y: 50 }],
  ['drawn in from the left', { scale: 3, x: 700, y: 0 }, { scale: 3, x: 400, y: 0 }],
  ['lower than the screen: in its middle', { scale: 1.5, x: 0, y: 90 }, { scale: 1.5, x: 0, y: 0 }],
  ['too small', { scale: 0.5, x: 30, y: 30 }, { scale: 1, x: 0, y: 0 }],
  ['too large', { scale: 10, x: 600, y: 0 }, { scale: 5, x: 300, y: 0 }],
])('a picture comes to rest: %s', (_, zoom, rest) => {
  expect(rested(zoom, SQUARE, FRAME)).toEqual(rest);
});

test.each([
  [80, 100, { x: 80, row: 0 }],
  [-150, 100, { x: -100, row: -50 }],
  [30, 0, { x: 0, row: 30 }],
])('a drag of %d moves the picture by up to %d, then the row', (drag, reach, parts) => {
  expect(shared(drag, reach)).toEqual(parts);
});

test.each([
  ['a short, slow drag', 1, -60, 0, 1],
  ['a long one to the left', 1, -200, 0, 2],
  ['a flick to the left', 1, -30, -900, 2],
  ['a flick back after a long drag', 1, -200, 900, 1],
  ['beyond the last', 4, -200, -900, 4],
  ['before the first', 0, 200, 900, 0],
])('%s', (_, page, travel, velocity, next) => {
  expect(pageAfter(page, travel, velocity, FRAME.width, 5)).toBe(next);
});
