import PostHogClient, { PostHogProvider } from 'posthog-react-native';
import type { PropsWithChildren } from 'react';
import { withoutPersonalTexts } from './captured-texts';
import { keyValueStorage } from './storage';
import type { AnalyticsClient, AnalyticsProperties, AnalyticsSettings } from './types';

/** Without what is not set. */
const plain = (properties: AnalyticsProperties = {}) =>
  JSON.parse(JSON.stringify(properties)) as Record<string, string | number | boolean | string[]>;

let isAllowed = false;
/** Questions that wait for the consent. */
const waiting: (() => void)[] = [];

/**
 * A client that has not been opted in sends no events, but still asks the service for its settings, and tells it
 * of the device. So whatever it asks waits for the consent.
 */
class ConsentedClient extends PostHogClient {
  override async fetch(...given: Parameters<PostHogClient['fetch']>) {
    if (!isAllowed) await new Promise<void>(go => waiting.push(go));
    return super.fetch(...given);
  }
}

let client: PostHogClient | undefined;

/** None in a build without a key. */
export const openAnalytics = ({ key, host }: AnalyticsSettings): AnalyticsClient | undefined => {
  if (!key) return undefined;
  const opened = new ConsentedClient(key, {
    host,
    customStorage: keyValueStorage,
    // nothing is sent before the user has accepted the privacy notice
    defaultOptIn: false,
    enableSessionReplay: false,
    before_send: event => {
      const elements: unknown = event?.properties?.$elements;
      if (event?.properties && Array.isArray(elements)) {
        event.properties.$elements = elements.map(withoutPersonalTexts);
      }
      return event;
    },
    // they would send the link that started the app, which may carry WeChat's code of a login
    captureAppLifecycleEvents: false,
    errorTracking: {
      autocapture: { uncaughtExceptions: true, unhandledRejections: true, console: ['error'] },
    },
  });
  client = opened;
  return {
    identify: (userId, person) => opened.identify(userId, plain(person)),
    setPersonProperties: person => opened.setPersonProperties(plain(person)),
    capture: (event, properties) => opened.capture(event, plain(properties)),
    register: properties => void opened.register(plain(properties)),
    screen: (name, properties) => void opened.screen(name, plain(properties)),
    reset: () => {
      opened.reset();
      // the reset forgets the consent too
      if (isAllowed) void opened.optIn();
    },
    allow: allowed => {
      isAllowed = allowed;
      if (allowed) waiting.splice(0).forEach(go => go());
      void (allowed ? opened.optIn() : opened.optOut());
    },
  };
};

/** Captures touches by itself, but for what is marked "ph-no-capture". */
export function AnalyticsProvider({ children }: PropsWithChildren) {
  if (!client) return children;
  return (
    <PostHogProvider client={client} autocapture={{ captureTouches: true, captureScreens: false }}>
      {children}
    </PostHogProvider>
  );
}
