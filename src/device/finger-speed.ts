import type { FingerSpeed } from './types';

export const speedAtRelease: FingerSpeed = ({ velocityX, velocityY }) => {
  'worklet';
  return { x: velocityX, y: velocityY };
};
