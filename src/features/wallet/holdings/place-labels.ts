export type Place = { y: number; isRight: boolean };

/** Vertical offsets to try for a label, in label heights. */
const OFFSETS = [0, 0.5, -0.5, 1, -1, 1.5, -1.5, 2, -2];

/**
 * Places labels beside their slices without overlaps. Pass the most important labels first: a label without free
 * space near its slice is omitted.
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
    const y = OFFSETS.map(offset => label.y + offset * height).find(at =>
      isFree(label.isRight, at),
    );
    if (y !== undefined) placed.push({ ...label, y });
  }
  return placed;
};
