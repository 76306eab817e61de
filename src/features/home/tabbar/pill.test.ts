/*
 * Checks the pill's edges for tabs wider and narrower than its maximum width.
 */
import { placePill } from './pill';

// A tab of 159 points leaves 34.5 on either side of the pill, hence 159 + 34.5 = 193.5.
test.each([
  ['two wide tabs', 318, 2, 1, { left: 193.5, right: 283.5 }],
  ['four narrow tabs', 320, 4, 3, { left: 240, right: 320 }],
])('the pill is centred behind its tab: %s', (_, row, count, index, edges) => {
  expect(placePill(row, count, index)).toMatchObject(edges);
});
