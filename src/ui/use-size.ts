import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** The size of a view once it is laid out: `<View onLayout={measure}>`. Until then both sides are 0. */
export const useSize = () => {
  const [size, setSize] = useState({ width: 0, height: 0 });
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const { width, height } = layout;
    setSize(old => (old.width === width && old.height === height ? old : { width, height }));
  };
  return [size, measure] as const;
};
