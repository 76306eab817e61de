/** Width of the border around the track. */
export const BORDER = 4;
/** Diameter of the thumb. */
export const THUMB = 24;

/** Touches within this distance of the thumb's centre grab it. Other touches move the thumb to the finger. */
const GRAB_DISTANCE = 32;

/** Whole percentage at a distance from the start of the track. `travel` is the distance at 100 %. */
export const percentAt = (points: number, travel: number) => {
  'worklet';
  return Math.round((Math.min(Math.max(points, 0), travel) / travel) * 100);
};

/** Percentage at which a drag starts. `x` is the touch, measured from the inner edge of the border. */
export const grab = (value: number, x: number, travel: number) => {
  'worklet';
  const middle = (value / 100) * travel + THUMB / 2;
  return Math.abs(x - middle) < GRAB_DISTANCE ? value : percentAt(x - THUMB / 2, travel);
};
