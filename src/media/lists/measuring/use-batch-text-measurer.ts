import { useState } from 'react';
import { useStore } from 'zustand';
import { createMeasurer } from './measurer';

/** Measures many texts at once, as the system lays them out. The screen mounts `MeasurerComponent`. */
export function useBatchTextMeasurer() {
  const [{ store, measureBatch, MeasurerComponent }] = useState(createMeasurer);
  const isMeasuring = useStore(store, ({ batch }) => batch !== undefined);
  return { measureBatch, MeasurerComponent, isMeasuring };
}
