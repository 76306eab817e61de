import { interpolate, type ExtrapolationType } from 'react-native-reanimated';

const held = 'clamp' as ExtrapolationType;

/** Distance that a card moves when it leaves the stack, in points. */
const AWAY = 238;

/**
 * Style of a card by its position: 0 is in front, 1 and 2 are fanned out behind it, -1 has left to the left.
 * When swiping back, the front card leaves to the right while the previous one returns.
 */
export const stackLook = (away: number, isBack: boolean) => {
  'worklet';
  const at = (points: number[], values: number[]) => interpolate(away, points, values, held);
  const leaves = isBack && away > 0 && away < 0.9;
  const returns = isBack && away > -0.9 && away < 0;
  const left = at([-1, 0], [-AWAY, 0]);
  let opacity = at([-1, -0.8, 0, 1, 2, 3], [0, 0, 1, 0.6, 0.4, 0]);
  if (leaves) opacity = 1 - away;
  // fades the card back in behind the others, as it would flash otherwise
  else if (isBack && away >= 0.9 && away < 1) opacity *= (away - 0.9) * 10;
  return {
    zIndex: Math.round(at([-1, 0, 1, 2], [100, 100, 60, 30])),
    opacity,
    transform: [
      { translateY: at([0, 1, 2], [0, 4, 8]) },
      { translateX: leaves ? AWAY * away : left + at([0, 1, 2], [0, -25, 25]) },
      { rotate: `${returns ? -10 * away : at([0, 1, 2], [0, -10, 20])}deg` },
      { scale: leaves ? 1 - 0.04 * away : at([0, 1, 2], [1, 0.92, 0.86]) },
    ],
  };
};
