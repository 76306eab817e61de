export type Place = { y: number; isRight: boolean };

/** How far a label may stand from its slice, in heights of a label, nearest first. */
const NUDGES = [0, 0.5, -0.5, 1, -1, 1.5, -1.5, 2, -2];

/**
 * Finds each label a free place beside its slice. Given in the order of their weight: what finds none is left
 * out, and the heavier ones are named.
 */
export const placeLabels = <Label extends Place>(
  labels: readonly Label[],
  { height, bottom }: { height: number; bottom: number },
): Label[] => {
  const placed: Label[] = [];
  const isFree = (isRight: boolean, y: number) =>
    y >= height / 2 &&
    y <= bottom - height / 2 &&
    placed.every(other => other.isRight !== isRight || Math.abs(other.y - y) >= height);
  for (const label of labels) {
    const y = NUDGES.map(nudge => label.y + nudge * height).find(at => isFree(label.isRight, at));
    if (y !== undefined) placed.push({ ...label, y });
  }
  return placed;
};
