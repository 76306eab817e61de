import { useEffect, type PropsWithChildren } from 'react';
import { startSettings } from './start-settings.web';
import { keyValueStorage } from './storage.web';
import { withoutPersonalTexts } from './captured-texts';
import type { AnalyticsClient, AnalyticsProperties, AnalyticsSettings } from './types';

type Properties = AnalyticsProperties | Readonly<Record<string, unknown>>;
type SentEvent = { event: string; properties: Properties; distinctId: string };

/** Milliseconds in which events gather before they are sent. */
const BATCH_DELAY_MS = 50;

type Identity = { distinctId: string; registered: AnalyticsProperties };

const anonymous = (): Identity => ({
  distinctId: `anonymous-${Math.random().toString(36).slice(2)}`,
  registered: {},
});

/** It outlives the run, as on a phone. */
const IDENTITY = 'analytics-identity';
const stored = keyValueStorage.getItem(IDENTITY);
let identity = stored ? (JSON.parse(stored) as Identity) : anonymous();

const change = (next: Identity) => {
  identity = next;
  keyValueStorage.setItem(IDENTITY, JSON.stringify(next));
};

let gathered: SentEvent[] = [];

const send = () => {
  const body = JSON.stringify(gathered);
  gathered = [];
  const headers = { 'Content-Type': 'application/json' };
  const address = `${startSettings.localPlatform}/analytics/batch`;
  fetch(address, { method: 'POST', headers, body, keepalive: true }).catch(() => {
    // no platform is running, and nobody waits for the events
  });
};

/** Nothing is sent before the user has accepted the privacy notice. */
let isAllowed = false;

const capture = (event: string, properties: Properties = {}) => {
  if (!isAllowed) return;
  if (gathered.length === 0) setTimeout(send, BATCH_DELAY_MS);
  const { distinctId, registered } = identity;
  gathered.push({ event, properties: { ...registered, ...properties }, distinctId });
};

/** The local platform stands in for the analytics service. */
export const openAnalytics = (_: AnalyticsSettings): AnalyticsClient | undefined => ({
  identify: (userId, person) => {
    change({ ...identity, distinctId: userId });
    capture('$identify', { $set: person });
  },
  setPersonProperties: person => capture('$set', { $set: person }),
  capture,
  register: properties =>
    change({ ...identity, registered: { ...identity.registered, ...properties } }),
  screen: (name, properties) => capture('$screen', { $screen_name: name, ...properties }),
  reset: () => change(anonymous()),
  allow: allowed => {
    isAllowed = allowed;
  },
});

const UNCAPTURED = '.ph-no-capture';

/** How many elements a touch tells of, from the innermost outwards. */
const DEPTH = 20;

const ownText = (element: Element) =>
  Array.from(element.childNodes, node => (node instanceof Text ? node.data : '')).join('');

const describe = (element: Element) => ({
  tag_name: element.tagName.toLowerCase(),
  $el_text: ownText(element) || undefined,
  attr__accessibilityLabel: element.getAttribute('aria-label') ?? undefined,
});

const captureTouch = ({ target, clientX, clientY }: PointerEvent) => {
  if (!(target instanceof Element) || target.closest(UNCAPTURED)) return;
  const elements: Element[] = [];
  for (let at: Element | null = target; at && elements.length < DEPTH; at = at.parentElement) {
    elements.push(at);
  }
  capture('$autocapture', {
    $event_type: 'touch',
    $elements: elements.map(element => withoutPersonalTexts(describe(element))),
    $touch_x: clientX,
    $touch_y: clientY,
  });
};

/** Captures touches as on a phone, but for what is marked "ph-no-capture". */
export function AnalyticsProvider({ children }: PropsWithChildren) {
  useEffect(() => {
    document.addEventListener('pointerup', captureTouch, true);
    return () => document.removeEventListener('pointerup', captureTouch, true);
  }, []);
  return children;
}
