import { startSettings } from './start-settings.web';
import type { Locate } from './types/position';

const PLACES: Readonly<Record<string, readonly [latitude: number, longitude: number]>> = {
  shanghai: [31.2304, 121.4737],
  singapore: [1.3521, 103.8198],
};

/**
 * `?simulate.position=` takes one of the places, or a problem: "timeout", "unavailable" or
 * "unknown". With "searching", no position is ever found.
 */
export const locate: Locate = async () => {
  const outcome = startSettings.simulate.position ?? 'shanghai';
  if (outcome === 'searching') return new Promise(() => {});
  const place = PLACES[outcome];
  if (!place) {
    const problem = outcome === 'timeout' || outcome === 'unavailable' ? outcome : 'unknown';
    return { problem };
  }
  const [latitude, longitude] = place;
  const nothing = { altitude: null, heading: null, speed: null };
  return { fix: { latitude, longitude, accuracy: 12, ...nothing, timestamp: Date.now() } };
};
