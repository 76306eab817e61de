import type { Amount } from '@/core/formats/numbers';

/** Number of recharges in the track. */
export const SHOWN = 10;

export const MORE_WIDTH = 44;

/** Distance from the track to both edges of its box. */
export const TRACK_INSET = 16;

/** Minimum distance from the popover to the edges of the window. */
const WINDOW_MARGIN = 16;
const ARROW_WIDTH = 12;
const ARROW_INSET = 12;

/** Relative width of a block. The square root keeps small recharges visible beside large ones. */
export const weightOf = (remaining: Amount) => Math.sqrt(Math.max(Number(remaining) || 0, 0) + 1);

/** Position and width of each block. */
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
 * Position of a block's popover in the box, and of the arrow in the popover. The track is centred in the window, and
 * the popover keeps a distance from the edges of the window.
 */
export const popoverPlace = (
  block: Block,
  { track, popover, window }: { track: number; popover: number; window: number },
) => {
  const trackLeft = (window - track) / 2;
  const middle = trackLeft + block.left + block.width / 2;
  const maxLeft = Math.max(WINDOW_MARGIN, window - WINDOW_MARGIN - popover);
  const left = Math.min(Math.max(middle - popover / 2, WINDOW_MARGIN), maxLeft);
  const arrow = Math.max(middle - left - ARROW_WIDTH / 2, ARROW_INSET);
  return {
    left: left - (trackLeft - TRACK_INSET),
    arrow: Math.min(arrow, popover - ARROW_INSET - ARROW_WIDTH),
  };
};
