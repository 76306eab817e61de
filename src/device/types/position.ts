export type PositionFix = {
  latitude: number;
  longitude: number;
  accuracy: number | null;
  altitude: number | null;
  heading: number | null;
  speed: number | null;
  /** Unix time in milliseconds. */
  timestamp: number;
};

export type PositionProblem = 'timeout' | 'unavailable' | 'unknown';

export type PositionOptions = {
  /** In milliseconds. */
  timeout: number;
  /** Maximum age of a cached position, in milliseconds. */
  maximumAge?: number;
  highAccuracy?: boolean;
};

/**
 * Returns the position, or the reason why there is none; never throws. The permission must already
 * be granted.
 */
export type Locate = (
  options: PositionOptions,
) => Promise<
  { fix: PositionFix; problem?: undefined } | { fix?: undefined; problem: PositionProblem }
>;
