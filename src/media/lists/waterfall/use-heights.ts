import { useState } from 'react';

/** Measured heights of the cells by key. Changes within the tolerance are ignored. */
export function useHeights(tolerance = 0) {
  const [measuredHeights, setMeasuredHeights] = useState<ReadonlyMap<string, number>>(new Map());
  const measure = (key: string, height: number) =>
    setMeasuredHeights(old => {
      const before = old.get(key);
      if (before !== undefined && Math.abs(before - height) <= tolerance) return old;
      return new Map(old).set(key, height);
    });
  return { measuredHeights, measure };
}
