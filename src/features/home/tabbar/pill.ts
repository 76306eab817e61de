/** Maximum width of the pill at rest, in points. */
export const HIGHLIGHT_WIDTH = 90;

type Spring = { stiffness: number; mass: number; damping: number };

/** Springs for a move to the adjacent tab and for longer moves. */
const STEP: Spring = { stiffness: 250, mass: 0.8, damping: 20 };
const JUMP: Spring = { stiffness: 150, mass: 1.2, damping: 32 };

/** Slower spring for the trailing edge, so that the pill stretches while moving. */
const trailing = ({ stiffness, mass, damping }: Spring): Spring => ({
  stiffness: stiffness * 0.4,
  mass,
  damping: damping + 8,
});

/** Resting position of the pill behind one of `count` tabs of equal width. */
export const placePill = (rowWidth: number, count: number, index: number) => {
  const tab = rowWidth / count;
  const width = Math.min(tab, HIGHLIGHT_WIDTH);
  const left = tab * index + (tab - width) / 2;
  return { width, left, right: left + width };
};

/** Springs of both edges for a move by `steps` tabs to the right. */
export const edgeSprings = (steps: number) => {
  const leading = Math.abs(steps) > 1 ? JUMP : STEP;
  return steps > 0
    ? { left: trailing(leading), right: leading }
    : { left: leading, right: trailing(leading) };
};
