import { interpolate, type ExtrapolationType } from 'react-native-reanimated';

const held = 'clamp' as ExtrapolationType;

/** Points that a card goes on its way off the stack. */
const AWAY = 238;

/**
 * How a card of the stack looks: 0 is in front, 1 and 2 lie fanned out behind it, and -1 has just left to the
 * left. Swiping back, the card in front leaves to the right while the one before it comes in again.
 */
export const stackLook = (away: number, isBack: boolean) => {
  'worklet';
  const at = (points: number[], values: number[]) => interpolate(away, points, values, held);
  const leaves = isBack && away > 0 && away < 0.9;
  const returns = isBack && away > -0.9 && away < 0;
  const left = at([-1, 0], [-AWAY, 0]);
  let opacity = at([-1, -0.8, 0, 1, 2, 3], [0, 0, 1, 0.6, 0.4, 0]);
  if (leaves) opacity = 1 - away;
  // the card that has left comes up behind the others without a flash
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
