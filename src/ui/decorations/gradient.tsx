import { processColor } from 'react-native';
import { Stop } from 'react-native-svg';

/** Splits off the opacity, because phones ignore the alpha value in `stopColor`. */
const split = (color: string) => {
  const argb = processColor(color);
  if (typeof argb !== 'number') return { stopColor: color, stopOpacity: 1 };
  return {
    stopColor: `#${(argb & 0xffffff).toString(16).padStart(6, '0')}`,
    stopOpacity: (argb >>> 24) / 255,
  };
};

/** SVG gradient stops from CSS colours. Evenly spaced unless `positions` are given. */
export const gradientStops = (colors: readonly string[], positions?: readonly number[]) =>
  colors.map((color, index) => {
    const offset = positions ? (positions[index] ?? 1) : index / (colors.length - 1);
    return <Stop key={index} offset={offset} {...split(color)} />;
  });
