const STEP_MS = 120;
/** More than stand on a screen at once. */
const LAST = 10;

/**
 * When the bars of a list grow: one after the other while the screen opens, and at once in rows that are
 * scrolled to later. A bar grows once; its row may come and go.
 */
export const createCascade = () => {
  const opened = Date.now();
  const seen = new Set<string>();
  return (id: string, place: number) => {
    if (seen.has(id)) return undefined;
    seen.add(id);
    return Math.max(0, Math.min(place, LAST) * STEP_MS - (Date.now() - opened));
  };
};

export type Cascade = ReturnType<typeof createCascade>;
