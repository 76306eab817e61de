import { topBlock } from './spy';

const IDS = ['a', 'b', 'c'];
const TOPS = new Map([
  ['a', 16],
  ['b', 216],
  ['c', 416],
]);
const RULES = { threshold: 32, end: 12 };

test.each([
  ['before anything moves', 0, 'a'],
  ['just above the second', 183, 'a'],
  ['at the second', 184, 'b'],
  ['near the end', 388, 'c'],
])('%s', (_, offset, expected) => {
  expect(topBlock(IDS, TOPS, { offset, viewport: 600, content: 1000 }, RULES)).toBe(expected);
});

test('without places the first counts, and without blocks none does', () => {
  const scrolled = { offset: 300, viewport: 100, content: 1000 };
  expect(topBlock(IDS, new Map(), scrolled, RULES)).toBe('a');
  expect(topBlock([], new Map(), scrolled, RULES)).toBeUndefined();
});
