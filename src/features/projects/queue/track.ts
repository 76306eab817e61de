import type { Amount } from '@/core/formats/numbers';

/** What the track shows of the queue. */
export const SHOWN = 10;

export const MORE_WIDTH = 44;

/** From the edge of the box to the track, on either side. */
export const TRACK_INSET = 16;

const EDGE = 16;
const ARROW_WIDTH = 12;
const ARROW_INSET = 12;

/** Blocks grow with the root of what is left, so that a small recharge stays visible beside a large one. */
export const weightOf = (remaining: Amount) => Math.sqrt(Math.max(Number(remaining) || 0, 0) + 1);

/** Where each block begins and how wide it is. */
export const blocksOf = (remaining: readonly Amount[], width: number) => {
  const weights = remaining.map(weightOf);
  const whole = weights.reduce((sum, weight) => sum + weight, 0);
  let left = 0;
  return weights.map(weight => {
    const block = { left, width: (width * weight) / whole };
    left += block.width;
    return block;
  });
};

type Block = { left: number; width: number };

/**
 * Where the popover of a block stands, from the edge of the box, and its arrow in it. It keeps away from the
 * edges of the window; the track stands in the middle of that.
 */
export const popoverPlace = (
  block: Block,
  { track, popover, window }: { track: number; popover: number; window: number },
) => {
  const trackLeft = (window - track) / 2;
  const middle = trackLeft + block.left + block.width / 2;
  const last = Math.max(EDGE, window - EDGE - popover);
  const left = Math.min(Math.max(middle - popover / 2, EDGE), last);
  const arrow = Math.max(middle - left - ARROW_WIDTH / 2, ARROW_INSET);
  return {
    left: left - (trackLeft - TRACK_INSET),
    arrow: Math.min(arrow, popover - ARROW_INSET - ARROW_WIDTH),
  };
};
