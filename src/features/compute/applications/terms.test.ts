import { totalOf } from './terms';

test.each([
  ['3', 1.5, 4.5],
  ['1', 1.005, 1],
  ['', 1.5, 0],
  ['12', NaN, 0],
  ['0.', 1.18, 0],
])('%s QEL at a rate of %d cost %d', (quantity, rate, total) => {
  expect(totalOf(quantity, rate)).toBe(total);
});
