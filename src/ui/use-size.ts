import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** Size of a view that is measured with `<View onLayout={measure}>`. 0 × 0 before the first layout. */
export const useSize = () => {
  const [size, setSize] = useState({ width: 0, height: 0 });
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const { width, height } = layout;
    setSize(old => (old.width === width && old.height === height ? old : { width, height }));
  };
  return [size, measure] as const;
};
