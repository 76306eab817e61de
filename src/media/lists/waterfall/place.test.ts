/*
 * Checks the column layout and the height estimates with numbers that can be verified by hand.
 */
import { bottomOf, columnWidth, estimateHeight, placeInColumns } from './place';

/**
 * Columns are (328 - 8) / 2 = 160 wide, so the second starts at 168.
 */
const columns = { count: 2, width: 328, columnGap: 8, rowGap: 10 };

const place = (heights: number[], left?: number) =>
  placeInColumns(heights, height => height, { ...columns, left });

test('each cell goes below the shortest column, or the left one if both are equal', () => {
  // After the third cell both columns end at 160, so the fourth goes left.
  const places = place([100, 150, 40, 20, 30]);
  expect(places.map(({ x, y }) => [x, y])).toEqual([
    [0, 0],
    [168, 0],
    [0, 110],
    [0, 160],
    [168, 160],
  ]);
  expect(columnWidth(columns)).toBe(160);
  expect(bottomOf(places)).toBe(190);
  expect(bottomOf([])).toBe(0);
  expect(place([1], 16)[0]?.x).toBe(16);
});

// The second case scales the image: 160 / 300 * 450 = 240, as height 0 counts as missing.
test.each([
  [{ height: 90, originalWidth: 300, originalHeight: 450 }, 90],
  [{ height: 0, originalWidth: 300, originalHeight: 450 }, 240],
  [{ originalWidth: 300 }, 200],
  [{}, 200],
])('estimated height of a cell for %j: %d', (item, height) => {
  expect(estimateHeight(item, 160)).toBe(height);
});
