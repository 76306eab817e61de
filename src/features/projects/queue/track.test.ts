import { blocksOf, popoverPlace } from './track';

test('block widths grow with the root of the remaining amount, and empty blocks stay visible', () => {
  const widths = blocksOf([0, '3', 8, -5, null], 90).map(({ width }) => width);
  expect(widths).toEqual([11.25, 22.5, 33.75, 11.25, 11.25]);
  expect(blocksOf([0, 0], 90)).toEqual([
    { left: 0, width: 45 },
    { left: 45, width: 45 },
  ]);
});

test.each([
  ['in the middle', 390, 147, 32, 109, 64],
  ['at the left edge', 390, 0, 20, 0, 20],
  ['too narrow for the arrow to reach it', 390, 0, 1, 0, 12],
  ['at the right edge', 390, 306, 20, 218, 108],
  ['too narrow at the right edge', 390, 325, 1, 218, 116],
  ['at the right edge of a small phone', 320, 236, 20, 148, 108],
])('the popover of a block %s', (_, window, left, width, popoverLeft, arrow) => {
  const place = popoverPlace({ left, width }, { track: window - 64, popover: 140, window });
  expect(place).toEqual({ left: popoverLeft, arrow });
});
