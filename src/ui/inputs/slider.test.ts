import { grab, percentAt } from './slider';

test.each([
  ['on the thumb', 50, 162, 50],
  ['near the thumb', 50, 190, 50],
  ['left of the thumb', 50, 87, 25],
  ['at the left end', 50, 12, 0],
  ['at the right end', 50, 312, 100],
])('a touch %s of a slider at %i %%', (_, value, x, expected) => {
  expect(grab(value, x, 300)).toBe(expected);
});

test('dragging beyond the track stops at 0 or 100 %', () => {
  expect([-20, 100, 400].map(points => percentAt(points, 300))).toEqual([0, 33, 100]);
});
