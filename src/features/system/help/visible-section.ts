type ScrollPosition = {
  offset: number;
  /** Height of the visible area. */
  viewport: number;
  /** Height of the content. */
  content: number;
};

type Rules = {
  /** Distance below the upper edge at which a section counts as the current one. */
  threshold: number;
  /** Within this distance from the end of the content, the last section is current. */
  end?: number;
};

/**
 * Id of the section that is being read: the last one above the threshold, or else the first. Sections without a
 * measured position in `tops` are skipped.
 */
export const visibleSection = <Id>(
  ids: readonly Id[],
  tops: ReadonlyMap<Id, number>,
  { offset, viewport, content }: ScrollPosition,
  { threshold, end }: Rules,
): Id | undefined => {
  if (end !== undefined && offset + viewport >= content - end) return ids.at(-1);
  return ids.findLast(id => (tops.get(id) ?? Infinity) <= offset + threshold) ?? ids[0];
};
