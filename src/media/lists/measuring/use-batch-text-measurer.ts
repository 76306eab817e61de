import { useState } from 'react';
import { useStore } from 'zustand';
import { createMeasurer } from './measurer';

/** Measures the height and the lines of many texts at once. The screen must render `MeasurerComponent`. */
export function useBatchTextMeasurer() {
  const [{ store, measureBatch, MeasurerComponent }] = useState(createMeasurer);
  const isMeasuring = useStore(store, ({ batch }) => batch !== undefined);
  return { measureBatch, MeasurerComponent, isMeasuring };
}
