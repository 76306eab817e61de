/** Distance that the content moves relative to the finger. */
export const PULL_FACTOR = 0.6;
/** Releasing beyond this distance refreshes the content. */
export const REFRESH_TRIGGER = 100;
/** Releasing beyond this distance opens the game list. */
export const NEWPAGE_TRIGGER = 180;
export const MAX_PULL = 260;

export type PullStage = 'pullingRefresh' | 'releaseRefresh' | 'releaseToOpen' | 'refreshing';

/** Action that releasing the pull would trigger at this distance. */
export const stageOf = (distance: number): PullStage => {
  'worklet';
  if (distance >= NEWPAGE_TRIGGER) return 'releaseToOpen';
  return distance >= REFRESH_TRIGGER ? 'releaseRefresh' : 'pullingRefresh';
};
