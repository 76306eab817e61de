/** Border and thumb, which the middle of the thumb never enters. */
export const BORDER = 4;
export const THUMB = 24;

/** A touch this close to the thumb's middle takes hold of it; any other moves it there. */
const REACH = 32;

/** Whole percent of so many points of way. */
export const percentAt = (points: number, travel: number) => {
  'worklet';
  return Math.round((Math.min(Math.max(points, 0), travel) / travel) * 100);
};

/** Where a drag starts that begins at `x`, counted from the inner edge of the border. */
export const grab = (value: number, x: number, travel: number) => {
  'worklet';
  const middle = (value / 100) * travel + THUMB / 2;
  return Math.abs(x - middle) < REACH ? value : percentAt(x - THUMB / 2, travel);
};
