import { regionInFrame } from './camera-region';

const SCREEN = { width: 400, height: 800 };

test.each([
  // the preview shows the full width of the photo
  [
    [1000, 2000],
    [50, 716, 900, 568],
  ],
  [
    [1000, 3000],
    [50, 1216, 900, 568],
  ],
  // the preview cuts off both sides of the photo
  [
    [1500, 2000],
    [300, 716, 900, 568],
  ],
  [[2000, 1000], undefined],
])('photo of %j pixels: region %j is in the frame', ([width = 0, height = 0], expected) => {
  const region = regionInFrame({ width, height }, SCREEN);
  expect(region && [region.x, region.y, region.width, region.height]).toEqual(expected);
});
