import { regionInFrame } from './camera-region';

const SCREEN = { width: 400, height: 800 };

test.each([
  // as wide as the screen shows it, with more above and below
  [
    [1000, 2000],
    [50, 716, 900, 568],
  ],
  [
    [1000, 3000],
    [50, 1216, 900, 568],
  ],
  // the screen cuts both sides off
  [
    [1500, 2000],
    [300, 716, 900, 568],
  ],
  [[2000, 1000], undefined],
])('of a photo of %j pixels, %j lay in the frame', ([width = 0, height = 0], expected) => {
  const region = regionInFrame({ width, height }, SCREEN);
  expect(region && [region.x, region.y, region.width, region.height]).toEqual(expected);
});
