/** Where the user has scrolled to in a column of blocks. */
type Scrolled = {
  offset: number;
  /** Height of the view. */
  viewport: number;
  content: number;
};

type Rules = {
  /** How far below the upper edge a block may begin and still count. */
  threshold: number;
  /** So near the end the last block counts. */
  end?: number;
};

/**
 * The block at the top of a scrolled column: the last one that begins above the threshold, or the first
 * while none does. Blocks that have no place yet are passed over.
 */
export const topBlock = <Id>(
  ids: readonly Id[],
  tops: ReadonlyMap<Id, number>,
  { offset, viewport, content }: Scrolled,
  { threshold, end }: Rules,
): Id | undefined => {
  if (end !== undefined && offset + viewport >= content - end) return ids.at(-1);
  return ids.findLast(id => (tops.get(id) ?? Infinity) <= offset + threshold) ?? ids[0];
};
