import { settings } from '@/core/settings';
import { openAnalytics } from '@/device/analytics';
import type { AnalyticsClient, AnalyticsProperties } from '@/device/types/analytics';

export { AnalyticsProvider } from '@/device/analytics';

/** Client of the analytics service, or `undefined` in builds without a key for it. */
export const posthog = openAnalytics(settings.analytics);

/** Product analytics. Events are sent in the background, and errors are ignored. */
export const PostHog: AnalyticsClient = {
  identify: (...given) => posthog?.identify(...given),
  setPersonProperties: (...given) => posthog?.setPersonProperties(...given),
  capture: (...given) => posthog?.capture(...given),
  register: (...given) => posthog?.register(...given),
  screen: (...given) => posthog?.screen(...given),
  reset: () => posthog?.reset(),
  allow: allowed => posthog?.allow(allowed),
};

/** Captures a user action, with its id and a Chinese label as properties. */
export const captureAct = (event: string, event_name: string, properties?: AnalyticsProperties) =>
  PostHog.capture(event, { event_id: event, event_name, ...properties });
