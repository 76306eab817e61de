import { waitForNetworkReady } from './wait-for-network';

/** From when to when, in milliseconds of the wait, something holds. */
type Spans = [from: number, to: number][];

let mockConnected: Spans = [];
let mockActive: Spans = [];
const mockHolds = (spans: Spans) =>
  spans.some(([from, to]) => Date.now() >= from && Date.now() < to);
jest.mock('@/device/app-state', () => ({ isForeground: () => mockHolds(mockActive) }));
jest.mock('@/device/network', () => ({
  network: { current: async () => ({ isConnected: mockHolds(mockConnected) }) },
}));

beforeEach(() => jest.useFakeTimers({ now: 0 }));
afterEach(() => jest.useRealTimers());

const ALWAYS: Spans = [[0, Infinity]];

test.each<[string, connected: Spans, active: Spans, ready: boolean, after: number]>([
  ['a connection that holds', ALWAYS, ALWAYS, true, 800],
  ['one that comes back in time', [[3000, Infinity]], ALWAYS, true, 3800],
  [
    'one that breaks off again',
    [
      [0, 700],
      [1000, Infinity],
    ],
    ALWAYS,
    true,
    1850,
  ],
  ['no connection', [], ALWAYS, false, 5000],
  [
    'an app in the background',
    ALWAYS,
    [
      [0, 500],
      [2000, Infinity],
    ],
    true,
    2850,
  ],
])('%s', async (_, connected, active, ready, after) => {
  mockConnected = connected;
  mockActive = active;
  let ended: [boolean, number] | undefined;
  void waitForNetworkReady().then(outcome => (ended = [outcome, Date.now()]));
  await jest.advanceTimersByTimeAsync(7000);
  expect(ended).toEqual([ready, after]);
});
