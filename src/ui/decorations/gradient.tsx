import { processColor } from 'react-native';
import { Stop } from 'react-native-svg';

/** Phones read the opacity of a gradient colour from its own attribute only. */
const split = (color: string) => {
  const argb = processColor(color);
  if (typeof argb !== 'number') return { stopColor: color, stopOpacity: 1 };
  return {
    stopColor: `#${(argb & 0xffffff).toString(16).padStart(6, '0')}`,
    stopOpacity: (argb >>> 24) / 255,
  };
};

/** The stops of an SVG gradient, from colours in any notation; without positions in equal steps. */
export const gradientStops = (colors: readonly string[], positions?: readonly number[]) =>
  colors.map((color, index) => {
    const offset = positions ? (positions[index] ?? 1) : index / (colors.length - 1);
    return <Stop key={index} offset={offset} {...split(color)} />;
  });
