/** Where a finger was, and when. */
export type Place = { x: number; y: number; time: number };

/** Its speed is measured over so many milliseconds at least: less tells more of the touches than of the finger. */
const VELOCITY_WINDOW_MS = 50;
/** After so many milliseconds without a move it rests. */
const REST_MS = 80;

/** The speed at the end of a way, in points a second, for a finger that is lifted at this time. */
export const speedAfter = (way: readonly Place[], time: number) => {
  const last = way.at(-1);
  const from =
    way.findLast(place => last && last.time - place.time >= VELOCITY_WINDOW_MS) ?? way[0];
  if (!last || !from || last.time === from.time || time - last.time > REST_MS)
    return { x: 0, y: 0 };
  const seconds = (last.time - from.time) / 1000;
  return { x: (last.x - from.x) / seconds, y: (last.y - from.y) / seconds };
};
