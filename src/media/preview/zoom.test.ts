import { fitted, pageAfter, constrained, splitDrag, zoomed } from './zoom';

const FRAME = { width: 400, height: 800 };

test.each([
  ['a square', 1, { width: 400, height: 400 }],
  ['a wide image', 4, { width: 400, height: 100 }],
  ['a tall image, limited to 80 % of the height,', 0.25, { width: 160, height: 640 }],
])('%s fits the frame', (_, ratio, size) => expect(fitted(ratio, FRAME)).toEqual(size));

test('zooming keeps the point between the fingers in place', () => {
  const point = { x: 100, y: -50 };
  const before = { scale: 1.5, x: 10, y: 20 };
  const after = zoomed(before, 3, point);
  const spot = ({ scale, x, y }: typeof before) => [(point.x - x) / scale, (point.y - y) / scale];
  expect(spot(after)).toEqual(spot(before));
});

const SQUARE = { width: 400, height: 400 };

test.each([
  ['a valid zoom stays', { scale: 3, x: 100, y: 50 }, { scale: 3, x: 100, y: 50 }],
  ['an edge inside the frame moves back', { scale: 3, x: 700, y: 0 }, { scale: 3, x: 400, y: 0 }],
  [
    'an image lower than the frame is centred',
    { scale: 1.5, x: 0, y: 90 },
    { scale: 1.5, x: 0, y: 0 },
  ],
  ['a small scale is raised to 1', { scale: 0.5, x: 30, y: 30 }, { scale: 1, x: 0, y: 0 }],
  ['a large scale is limited', { scale: 10, x: 600, y: 0 }, { scale: 5, x: 300, y: 0 }],
])('after a gesture, %s', (_, zoom, end) => {
  expect(constrained(zoom, SQUARE, FRAME)).toEqual(end);
});

test.each([
  [80, 100, { x: 80, row: 0 }],
  [-150, 100, { x: -100, row: -50 }],
  [30, 0, { x: 0, row: 30 }],
])('a drag of %d moves the image by up to %d, then the row', (drag, reach, parts) => {
  expect(splitDrag(drag, reach)).toEqual(parts);
});

test.each([
  ['a short, slow drag stays', 1, -60, 0, 1],
  ['a long drag to the left shows the next image', 1, -200, 0, 2],
  ['a flick to the left shows the next image', 1, -30, -900, 2],
  ['a flick back after a long drag stays', 1, -200, 900, 1],
  ['a drag beyond the last image stays', 4, -200, -900, 4],
  ['a drag before the first image stays', 0, 200, 900, 0],
])('%s', (_, page, travel, velocity, next) => {
  expect(pageAfter(page, travel, velocity, FRAME.width, 5)).toBe(next);
});
