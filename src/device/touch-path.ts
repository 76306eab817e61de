export type TouchPoint = { x: number; y: number; time: number };

/**
 * Minimum time span for measuring the speed. Shorter spans are distorted by the intervals of the
 * touch events.
 */
const VELOCITY_WINDOW_MS = 50;
/** A finger that has not moved for this long counts as resting. */
const REST_MS = 80;

/** Speed at the end of a touch that is released at `time`, in points per second. */
export const speedAfter = (path: readonly TouchPoint[], time: number) => {
  const last = path.at(-1);
  const from =
    path.findLast(point => last && last.time - point.time >= VELOCITY_WINDOW_MS) ?? path[0];
  if (!last || !from || last.time === from.time || time - last.time > REST_MS)
    return { x: 0, y: 0 };
  const seconds = (last.time - from.time) / 1000;
  return { x: (last.x - from.x) / seconds, y: (last.y - from.y) / seconds };
};
