/** Points that a finger goes before it counts as a drag. */
const MOVE_THRESHOLD = 5;

/**
 * Whether a finger pulls the content down or leaves the touch to what lies below: a scroll or a swipe to
 * the side. Nothing while that is open.
 */
export const pullOrScroll = (right: number, down: number, scrolled: number) => {
  'worklet';
  if (scrolled > 0 || down < -MOVE_THRESHOLD) return 'scroll';
  const aside = Math.abs(right);
  if (Math.max(aside, Math.abs(down)) <= MOVE_THRESHOLD) return undefined;
  if (down > aside) return 'pull';
  return aside > Math.abs(down) ? 'scroll' : undefined;
};
