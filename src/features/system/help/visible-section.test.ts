import { visibleSection } from './visible-section';

const IDS = ['a', 'b', 'c'];
const TOPS = new Map([
  ['a', 16],
  ['b', 216],
  ['c', 416],
]);
const RULES = { threshold: 32, end: 12 };

test.each([
  ['at the start', 0, 'a'],
  ['just before the second section', 183, 'a'],
  ['at the second section', 184, 'b'],
  ['near the end of the content', 388, 'c'],
])('%s', (_, offset, expected) => {
  expect(visibleSection(IDS, TOPS, { offset, viewport: 600, content: 1000 }, RULES)).toBe(expected);
});

test('without positions the first section is current, without sections none is', () => {
  const scrolled = { offset: 300, viewport: 100, content: 1000 };
  expect(visibleSection(IDS, new Map(), scrolled, RULES)).toBe('a');
  expect(visibleSection([], new Map(), scrolled, RULES)).toBeUndefined();
});
