import { tenBlocks } from './progress';

test.each([
  [0.37, 3, 0.7, '37%'],
  [0.5, 5, 0, '50%'],
  [0.29, 2, 0.9, '29%'],
  [1 / 3, 3, 0.333333, '33.33%'],
  ['0.6238', 6, 0.238, '62.38%'],
  [1.2, 10, 0, '100%'],
  [-0.1, 0, 0, '0%'],
  [null, 0, 0, '0%'],
  ['much', 0, 0, '0%'],
])('a rate of %s fills %s blocks and %s of the next', (rate, whole, rest, text) => {
  const blocks = tenBlocks(rate);
  expect(blocks).toMatchObject({ whole, text });
  expect(blocks.rest).toBeCloseTo(rest);
});
