import { useEffect, type PropsWithChildren } from 'react';
import { startSettings } from './start-settings.web';
import { keyValueStorage } from './storage.web';
import { withoutPersonalTexts } from './captured-texts';
import type { AnalyticsClient, AnalyticsProperties, AnalyticsSettings } from './types/analytics';

type Properties = AnalyticsProperties | Readonly<Record<string, unknown>>;
type SentEvent = { event: string; properties: Properties; distinctId: string };

/** Events within this time are sent as one batch. */
const BATCH_DELAY_MS = 50;

type Identity = { distinctId: string; registered: AnalyticsProperties };

const anonymous = (): Identity => ({
  distinctId: `anonymous-${Math.random().toString(36).slice(2)}`,
  registered: {},
});

/** Storage key of the identity, which is kept across restarts as on a phone. */
const IDENTITY_KEY = 'analytics-identity';
const stored = keyValueStorage.getItem(IDENTITY_KEY);
let identity = stored ? (JSON.parse(stored) as Identity) : anonymous();

const setIdentity = (next: Identity) => {
  identity = next;
  keyValueStorage.setItem(IDENTITY_KEY, JSON.stringify(next));
};

let batch: SentEvent[] = [];

const send = () => {
  const body = JSON.stringify(batch);
  batch = [];
  const headers = { 'Content-Type': 'application/json' };
  const address = `${startSettings.localPlatform}/analytics/batch`;
  fetch(address, { method: 'POST', headers, body, keepalive: true }).catch(() => {
    // ignored: no local platform is running
  });
};

/** Nothing is sent before the user has accepted the privacy policy. */
let isAllowed = false;

const capture = (event: string, properties: Properties = {}) => {
  if (!isAllowed) return;
  if (batch.length === 0) setTimeout(send, BATCH_DELAY_MS);
  const { distinctId, registered } = identity;
  batch.push({ event, properties: { ...registered, ...properties }, distinctId });
};

/** Sends the events to the local platform instead of the analytics service. */
export const openAnalytics = (_: AnalyticsSettings): AnalyticsClient | undefined => ({
  identify: (userId, person) => {
    setIdentity({ ...identity, distinctId: userId });
    capture('$identify', { $set: person });
  },
  setPersonProperties: person => capture('$set', { $set: person }),
  capture,
  register: properties =>
    setIdentity({ ...identity, registered: { ...identity.registered, ...properties } }),
  screen: (name, properties) => capture('$screen', { $screen_name: name, ...properties }),
  reset: () => setIdentity(anonymous()),
  allow: allowed => {
    isAllowed = allowed;
  },
});

const UNCAPTURED = '.ph-no-capture';

/** Maximum number of elements reported for a touch, from the innermost outwards. */
const MAX_DEPTH = 20;

/** Text of an element without its children. Empty for text areas, where it is the user's input. */
const ownText = (element: Element) =>
  element instanceof HTMLTextAreaElement
    ? ''
    : Array.from(element.childNodes, node => (node instanceof Text ? node.data : '')).join('');

const describe = (element: Element) => ({
  tag_name: element.tagName.toLowerCase(),
  $el_text: ownText(element) || undefined,
  attr__accessibilityLabel: element.getAttribute('aria-label') ?? undefined,
});

const captureTouch = ({ target, clientX, clientY }: PointerEvent) => {
  if (!(target instanceof Element) || target.closest(UNCAPTURED)) return;
  const elements: Element[] = [];
  for (let at: Element | null = target; at && elements.length < MAX_DEPTH; at = at.parentElement) {
    elements.push(at);
  }
  capture('$autocapture', {
    $event_type: 'touch',
    $elements: elements.map(element => withoutPersonalTexts(describe(element))),
    $touch_x: clientX,
    $touch_y: clientY,
  });
};

/** Captures touches automatically, except on elements marked "ph-no-capture". */
export function AnalyticsProvider({ children }: PropsWithChildren) {
  useEffect(() => {
    document.addEventListener('pointerup', captureTouch, true);
    return () => document.removeEventListener('pointerup', captureTouch, true);
  }, []);
  return children;
}
