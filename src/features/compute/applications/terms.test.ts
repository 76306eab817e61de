import { totalOf } from './terms';

test.each([
  ['3', 1.5, 4.5],
  ['1', 1.005, 1],
  ['', 1.5, 0],
  ['12', undefined, undefined],
  ['0.', 1.18, 0],
])('%s QEL at a rate of %s cost %s', (quantity, rate, total) => {
  expect(totalOf(quantity, rate)).toBe(total);
});
