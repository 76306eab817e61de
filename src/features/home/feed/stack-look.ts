import { interpolate, type ExtrapolationType } from 'react-native-reanimated';

const held = 'clamp' as ExtrapolationType;

/**
 * How a card of the stack looks: 0 is in front, 1 and 2 lie fanned out behind it, and -1 has just left to the
 * side. Swiping back, the same way brings it in again.
 */
export const stackLook = (away: number) => {
  'worklet';
  const at = (points: number[], values: number[]) => interpolate(away, points, values, held);
  const left = at([-1, 0], [-238, 0]);
  return {
    zIndex: Math.round(at([-1, 0, 1, 2], [100, 100, 60, 30])),
    opacity: at([-1, -0.8, 0, 1, 2, 3], [0, 0, 1, 0.6, 0.4, 0]),
    transform: [
      { translateY: at([0, 1, 2], [0, 4, 8]) },
      { translateX: left + at([0, 1, 2], [0, -25, 25]) },
      { rotate: `${at([0, 1, 2], [0, -10, 20])}deg` },
      { scale: at([0, 1, 2], [1, 0.92, 0.86]) },
    ],
  };
};
