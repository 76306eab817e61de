import { allFeatures, showFeature, type FeatureKey } from './features';
import type { World } from '../base/world';

type Visibility = Partial<Record<FeatureKey, boolean>>;

export const systemControls = (world: World) => ({
  /**
   * Sets the clock to "2026-05-01 23:30:00" (UTC+8) or a Unix time in milliseconds. It continues
   * from there.
   */
  setTime: (time: string | number) => {
    world.clock.set(
      typeof time === 'number' ? time : Date.parse(`${time.replace(' ', 'T')}+08:00`),
    );
    world.due.run();
  },

  /**
   * Shows or hides pages and features: { markets: false, 'home.game': true }. `null` removes the
   * whole document.
   */
  setFeatures: (change: Visibility | null) => {
    const features = change && (world.features ?? allFeatures());
    world.features = features;
    if (!features) return;
    for (const [key, visible] of Object.entries(change)) {
      showFeature(features, key as FeatureKey, visible);
    }
  },

  /** Publishes a new version of the app. */
  publish: (version: string, { forced = false, notes = '' } = {}) => {
    world.release = { version, forced, notes };
  },
});
