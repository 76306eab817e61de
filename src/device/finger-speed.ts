import type { FingerSpeed } from './types/interaction';

export const speedAtRelease: FingerSpeed = ({ velocityX, velocityY }) => {
  'worklet';
  return { x: velocityX, y: velocityY };
};
