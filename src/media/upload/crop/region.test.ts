/*
 * Checks the conversion from a zoom to a region in pixels, and that `zoomOn` is its inverse.
 */
import { regionOf, zoomOn } from './region';

const FRAME = { width: 300, height: 300 };

// The wide photo is shown at 400 by 300, which is 10 pixels per point. It extends 50 points beyond
// each side, hence x = 500; moving it right by 50 gives 0.
test.each([
  ['the centre of a wide photo', [4000, 3000], [1, 0, 0], [500, 0, 3000, 3000]],
  ['the left edge of a wide photo', [4000, 3000], [1, 50, 0], [0, 0, 3000, 3000]],
  ['a zoomed photo', [3000, 3000], [2, 0, 150], [750, 0, 1500, 1500]],
  ['a photo smaller than the frame', [30, 60], [1, 0, 0], [0, 15, 30, 30]],
  [
    'a region that rounding would extend beyond the photo',
    [1001, 999],
    [1, 0.4, 0],
    [0, 0, 999, 999],
  ],
] as const)('%s', (_, [width, height], [scale, x, y], region) => {
  const { x: left, y: top, ...size } = regionOf({ width, height }, FRAME, { scale, x, y });
  expect([left, top, size.width, size.height]).toEqual(region);
});

// At 0.2 points per pixel, the zoom is moved by x = 5 and y = 16.
test('an initial region fills the frame', () => {
  const photo = { width: 2160, height: 3840 };
  const frame = { width: 342, height: 216 };
  const region = { x: 200, y: 1300, width: 1710, height: 1080 };
  expect(regionOf(photo, frame, zoomOn(photo, frame, region))).toEqual(region);
});
