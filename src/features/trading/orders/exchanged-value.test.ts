/*
 * Checks that products come out as exact decimal text and that a missing factor gives "-".
 */
import { exchangedValue } from './exchanged-value';

test.each([
  [0.1, 3, '0.3'],
  [0.0000001, 1, '0.0000001'],
  [12.5, 0, '0'],
  [null, 4, '-'],
  [12.5, undefined, '-'],
])('price %p × filled quantity %p = %p', (price, filledAmount, expected) => {
  expect(exchangedValue({ price: price as number, filledAmount })).toBe(expected);
});
