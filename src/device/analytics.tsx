import PostHogClient, { PostHogProvider } from 'posthog-react-native';
import type { PropsWithChildren } from 'react';
import { withoutPersonalTexts } from './captured-texts';
import { keyValueStorage } from './storage';
import type { AnalyticsClient, AnalyticsProperties, AnalyticsSettings } from './types/analytics';

/** Removes undefined properties. */
const withoutUndefined = (properties: AnalyticsProperties = {}) =>
  JSON.parse(JSON.stringify(properties)) as Record<string, string | number | boolean | string[]>;

let isAllowed = false;
/** Requests that wait for the consent. */
const pending: (() => void)[] = [];

/**
 * Delays all requests until the user has consented. A client without opt-in sends no events, but
 * still sends device data when it fetches its remote settings.
 */
class ConsentedClient extends PostHogClient {
  override async fetch(...args: Parameters<PostHogClient['fetch']>) {
    if (!isAllowed) await new Promise<void>(resolve => pending.push(resolve));
    return super.fetch(...args);
  }
}

const storage = {
  setItem: keyValueStorage.setItem,
  /** The client reads its data in its constructor, where an error would prevent the start of the app. */
  getItem: (name: string) => {
    try {
      return keyValueStorage.getItem(name);
    } catch {
      return null;
    }
  },
};

let client: PostHogClient | undefined;

/** Returns undefined in builds without a key. */
export const openAnalytics = ({ key, host }: AnalyticsSettings): AnalyticsClient | undefined => {
  if (!key) return undefined;
  const opened = new ConsentedClient(key, {
    host,
    customStorage: storage,
    // nothing is sent before the user has accepted the privacy policy
    defaultOptIn: false,
    enableSessionReplay: false,
    before_send: event => {
      const elements: unknown = event?.properties?.$elements;
      if (event?.properties && Array.isArray(elements)) {
        event.properties.$elements = elements.map(withoutPersonalTexts);
      }
      return event;
    },
    // disabled, as they contain the link that started the app, which may carry a WeChat login code
    captureAppLifecycleEvents: false,
    errorTracking: {
      autocapture: { uncaughtExceptions: true, unhandledRejections: true, console: ['error'] },
    },
  });
  client = opened;
  return {
    identify: (userId, person) => opened.identify(userId, withoutUndefined(person)),
    setPersonProperties: person => opened.setPersonProperties(withoutUndefined(person)),
    capture: (event, properties) => opened.capture(event, withoutUndefined(properties)),
    register: properties => void opened.register(withoutUndefined(properties)),
    screen: (name, properties) => void opened.screen(name, withoutUndefined(properties)),
    reset: () => {
      opened.reset();
      // reset also clears the opt-in
      if (isAllowed) void opened.optIn();
    },
    allow: allowed => {
      isAllowed = allowed;
      if (allowed) pending.splice(0).forEach(resume => resume());
      void (allowed ? opened.optIn() : opened.optOut());
    },
  };
};

/** Captures touches automatically, except on elements marked "ph-no-capture". */
export function AnalyticsProvider({ children }: PropsWithChildren) {
  if (!client) return children;
  return (
    <PostHogProvider client={client} autocapture={{ captureTouches: true, captureScreens: false }}>
      {children}
    </PostHogProvider>
  );
}
