import type { WAuthParameters, WAuthResult } from '@/device/types/identity';
import type { SystemName } from '@/device/types/system';
import { requestNativeAuth } from './request-native-auth';

type Listener<Value> = (value: Value) => void;

let mockOs: SystemName;
const mockForeground = new Set<Listener<boolean>>();
const mockEvents = new Set<Listener<WAuthResult>>();
let mockModule: { resolve: Listener<WAuthResult>; reject: Listener<Error> };

const mockSubscribe = <Value>(listeners: Set<Listener<Value>>, listener: Listener<Value>) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};
jest.mock('@/device/system', () => ({
  system: {
    get os() {
      return mockOs;
    },
  },
}));
jest.mock('@/device/app-state', () => ({
  subscribeForeground: (listener: Listener<boolean>) => mockSubscribe(mockForeground, listener),
}));
jest.mock('@/device/network-identity', () => ({
  networkIdentity: {
    subscribe: (listener: Listener<WAuthResult>) => mockSubscribe(mockEvents, listener),
    getAuthResult: () =>
      new Promise<WAuthResult>((resolve, reject) => (mockModule = { resolve, reject })),
  },
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const PARAMETERS: WAuthParameters = { orgID: '', appID: '', type: '0', bizSeq: '' };

const STEPS: Record<string, () => void> = {
  leave: () => mockForeground.forEach(listener => listener(false)),
  return: () => mockForeground.forEach(listener => listener(true)),
  opened: () => mockModule.resolve({ resultCode: 'C0000000' }),
  response: () => mockModule.resolve({ resultCode: 'response' }),
  error: () => mockModule.reject(new Error('error')),
  event: () => mockEvents.forEach(listener => listener({ resultCode: 'event' })),
};

// numbers are delays in milliseconds
test.each<[SystemName, steps: string, outcome: string]>([
  ['android', 'leave return 1499 response', 'response'],
  ['android', 'leave return 1500 response', 'C0412003'],
  ['android', 'leave return 1000 leave 9000 return 1499', 'pending'],
  ['android', 'leave return 1000 leave 9000 return 1500', 'C0412003'],
  ['android', 'return 9000', 'pending'],
  ['android', 'leave error return 1500', 'error'],
  ['android', 'response error', 'response'],
  ['ios', 'opened 9000', 'pending'],
  ['ios', 'opened leave return 999 event', 'event'],
  ['ios', 'opened leave return 1000 event', 'C0412003'],
  ['ios', 'event response', 'event'],
  ['ios', 'response event', 'response'],
])('on %s: %s → %s', async (os, steps, expected) => {
  mockOs = os;
  let outcome = 'pending';
  requestNativeAuth(PARAMETERS).then(
    ({ resultCode }) => (outcome = resultCode),
    (failure: Error) => (outcome = failure.message),
  );
  for (const step of steps.split(' ')) {
    STEPS[step]?.();
    await jest.advanceTimersByTimeAsync(Number(step) || 0);
  }
  expect(outcome).toBe(expected);

  const leftovers = mockForeground.size + mockEvents.size + jest.getTimerCount();
  if (outcome !== 'pending') expect(leftovers).toBe(0);
});
