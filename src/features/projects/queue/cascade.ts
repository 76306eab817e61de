const STEP_MS = 120;
/** The delay no longer increases after this row: no screen shows more at once. */
const MAX_STEPS = 10;

/**
 * Creates a function that returns the delay before the bar of a row grows: one after the other while the screen opens,
 * and 0 for rows that appear later. It returns undefined for a bar that has already grown, since the list reuses rows.
 */
export const createCascade = () => {
  const opened = Date.now();
  const seen = new Set<string>();
  return (id: string, place: number) => {
    if (seen.has(id)) return undefined;
    seen.add(id);
    return Math.max(0, Math.min(place, MAX_STEPS) * STEP_MS - (Date.now() - opened));
  };
};

export type Cascade = ReturnType<typeof createCascade>;
