/** Points of content for each point that the finger goes. */
export const PULL_FACTOR = 0.6;
/** Let go from here on, the content refreshes. */
export const REFRESH_TRIGGER = 100;
/** Let go from here on, the game list opens instead. */
export const NEWPAGE_TRIGGER = 180;
export const MAX_PULL = 260;

export type PullStage = 'pullingRefresh' | 'releaseRefresh' | 'releaseToOpen' | 'refreshing';

/** What letting go would do at this distance. */
export const stageOf = (distance: number): PullStage => {
  'worklet';
  if (distance >= NEWPAGE_TRIGGER) return 'releaseToOpen';
  return distance >= REFRESH_TRIGGER ? 'releaseRefresh' : 'pullingRefresh';
};
