/** Distance that a finger must move before the gesture is decided. */
const MOVE_THRESHOLD = 5;

/**
 * Decides whether a drag pulls the list down, or is a scroll or a horizontal swipe for the views below.
 * Returns `undefined` until the finger has moved far enough.
 */
export const pullOrScroll = (right: number, down: number, scrolled: number) => {
  'worklet';
  if (scrolled > 0 || down < -MOVE_THRESHOLD) return 'scroll';
  const aside = Math.abs(right);
  if (Math.max(aside, Math.abs(down)) <= MOVE_THRESHOLD) return undefined;
  if (down > aside) return 'pull';
  return aside > Math.abs(down) ? 'scroll' : undefined;
};
