import { settings } from '@/core/settings';
import { openAnalytics } from '@/device/analytics';
import type { AnalyticsClient, AnalyticsProperties } from '@/device/types';

export { AnalyticsProvider } from '@/device/analytics';

/** One client for the life of the app; none in a build without a key of the analytics service. */
export const posthog = openAnalytics(settings.analytics);

/** Product analytics. Sending is its own business: nothing is awaited, nothing fails. */
export const PostHog: AnalyticsClient = {
  identify: (...given) => posthog?.identify(...given),
  setPersonProperties: (...given) => posthog?.setPersonProperties(...given),
  capture: (...given) => posthog?.capture(...given),
  register: (...given) => posthog?.register(...given),
  screen: (...given) => posthog?.screen(...given),
  reset: () => posthog?.reset(),
  allow: allowed => posthog?.allow(allowed),
};

/** Something that the user did. Each such event names itself once more, and carries a label in Chinese. */
export const captureAct = (event: string, event_name: string, properties?: AnalyticsProperties) =>
  PostHog.capture(event, { event_id: event, event_name, ...properties });
