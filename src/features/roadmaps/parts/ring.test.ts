/*
 * Checks that ring labels are cut, not rounded, to one decimal, and where the arc ends.
 */
import { ringLabel, ringOf } from './ring';

test.each([
  [0, '0%'],
  [33.36, '33.3%'],
  [50, '50%'],
  [8.7, '8.7%'],
  [99.99, '99.9%'],
  [100, '100%'],
])('the label of %d is %s', (progress, label) => expect(ringLabel(progress)).toBe(label));

test('the gradient runs from the start of the arc to its end', () => {
  // Radius (56 - 6) / 2 = 25; 25 % ends at 3.6 * 25 - 90 = 0 degrees.
  const { start, end, hidden, length } = ringOf(56, 6, 25);
  expect(start).toEqual({ x: expect.closeTo(28), y: expect.closeTo(3) });
  expect(end).toEqual({ x: expect.closeTo(53), y: expect.closeTo(28) });
  expect(hidden).toBeCloseTo(length * 0.75);
});
