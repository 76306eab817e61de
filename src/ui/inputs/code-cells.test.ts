import { cellAt, cellSize, cleanCode } from './code-cells';

test.each([
  ['48 29-13', '482913'],
  ['4829137', '482913'],
  ['a1b', '1'],
])('keeps the digits of %p', (text, code) => expect(cleanCode(text, 6)).toBe(code));

test('cells share the width, and a tap is matched to its cell', () => {
  expect(cellSize(300, 6, 6)).toBe(45);
  expect(cellSize(300, 6, 12)).toBe(40);
  expect([0, 44, 103, 299].map(x => cellAt(x, 45, 6))).toEqual([0, 0, 2, 5]);
});
