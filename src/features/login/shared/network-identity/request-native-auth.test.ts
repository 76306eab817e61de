import type { SystemName, WAuthParameters, WAuthResult } from '@/device/types';
import { requestNativeAuth } from './request-native-auth';

type Tell<Value> = (value: Value) => void;

let mockOs: SystemName;
const mockForeground = new Set<Tell<boolean>>();
const mockEvents = new Set<Tell<WAuthResult>>();
let mockModule: { resolve: Tell<WAuthResult>; reject: Tell<Error> };

const mockListen = <Value>(listeners: Set<Tell<Value>>, listener: Tell<Value>) => {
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
  subscribeForeground: (listener: Tell<boolean>) => mockListen(mockForeground, listener),
}));
jest.mock('@/device/network-identity', () => ({
  networkIdentity: {
    subscribe: (listener: Tell<WAuthResult>) => mockListen(mockEvents, listener),
    getAuthResult: () =>
      new Promise<WAuthResult>((resolve, reject) => (mockModule = { resolve, reject })),
  },
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const PARAMETERS: WAuthParameters = { orgID: '', appID: '', type: '0', bizSeq: '' };

const STEPS: Record<string, () => void> = {
  leave: () => mockForeground.forEach(tell => tell(false)),
  return: () => mockForeground.forEach(tell => tell(true)),
  opened: () => mockModule.resolve({ resultCode: 'C0000000' }),
  answer: () => mockModule.resolve({ resultCode: 'answer' }),
  failure: () => mockModule.reject(new Error('failure')),
  event: () => mockEvents.forEach(tell => tell({ resultCode: 'event' })),
};

// a number lets so many milliseconds pass
test.each<[SystemName, course: string, outcome: string]>([
  ['android', 'leave return 1499 answer', 'answer'],
  ['android', 'leave return 1500 answer', 'C0412003'],
  ['android', 'leave return 1000 leave 9000 return 1499', 'pending'],
  ['android', 'leave return 1000 leave 9000 return 1500', 'C0412003'],
  ['android', 'return 9000', 'pending'],
  ['android', 'leave failure return 1500', 'failure'],
  ['android', 'answer failure', 'answer'],
  ['ios', 'opened 9000', 'pending'],
  ['ios', 'opened leave return 999 event', 'event'],
  ['ios', 'opened leave return 1000 event', 'C0412003'],
  ['ios', 'event answer', 'event'],
  ['ios', 'answer event', 'answer'],
])('on %s: %s → %s', async (os, course, expected) => {
  mockOs = os;
  let outcome = 'pending';
  requestNativeAuth(PARAMETERS).then(
    ({ resultCode }) => (outcome = resultCode),
    (failure: Error) => (outcome = failure.message),
  );
  for (const step of course.split(' ')) {
    STEPS[step]?.();
    await jest.advanceTimersByTimeAsync(Number(step) || 0);
  }
  expect(outcome).toBe(expected);

  const leftovers = mockForeground.size + mockEvents.size + jest.getTimerCount();
  if (outcome !== 'pending') expect(leftovers).toBe(0);
});
