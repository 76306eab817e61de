/** The largest width of the pill at rest, in points. */
export const HIGHLIGHT_WIDTH = 90;

type Spring = { stiffness: number; mass: number; damping: number };

/** To the next tab, and further. */
const STEP: Spring = { stiffness: 250, mass: 0.8, damping: 20 };
const JUMP: Spring = { stiffness: 150, mass: 1.2, damping: 32 };

/** The edge that follows is slower, so that the pill stretches and then draws together. */
const behind = ({ stiffness, mass, damping }: Spring): Spring => ({
  stiffness: stiffness * 0.4,
  mass,
  damping: damping + 8,
});

/** Where the pill rests behind one of `count` tabs of equal width. */
export const placePill = (rowWidth: number, count: number, index: number) => {
  const tab = rowWidth / count;
  const width = Math.min(tab, HIGHLIGHT_WIDTH);
  const left = tab * index + (tab - width) / 2;
  return { width, left, right: left + width };
};

/** How each edge moves when the pill goes `steps` tabs to the right. */
export const edgeSprings = (steps: number) => {
  const ahead = Math.abs(steps) > 1 ? JUMP : STEP;
  return steps > 0 ? { left: behind(ahead), right: ahead } : { left: ahead, right: behind(ahead) };
};
