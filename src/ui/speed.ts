/** How fast a finger moves, in points a second. */
export type Speed = { x: number; y: number; time: number };

/** After so many milliseconds without a move the finger rests. */
const RESTED = 80;

/** Counts one move more. Browsers often tell no speed, and none at all once the finger is lifted. */
export const faster = (last: Speed, move: { changeX: number; changeY: number }): Speed => {
  'worklet';
  const time = Date.now();
  const passed = time - last.time;
  // moves that arrive together count with the next
  if (passed < 4) return last;
  const known = passed < RESTED ? 0.4 : 0;
  const mix = (old: number, change: number) => {
    'worklet';
    return old * known + ((change * 1000) / passed) * (1 - known);
  };
  return { x: mix(last.x, move.changeX), y: mix(last.y, move.changeY), time };
};

/** The speed that is left when the finger is lifted. */
export const speedNow = ({ x, y, time }: Speed) => {
  'worklet';
  return Date.now() - time < RESTED ? { x, y } : { x: 0, y: 0 };
};
