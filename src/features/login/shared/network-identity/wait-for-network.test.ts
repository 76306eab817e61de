import { waitForNetworkReady } from './wait-for-network';

/** Periods in which a condition is true, in milliseconds since the start. */
type Periods = [from: number, to: number][];

let mockConnected: Periods = [];
let mockActive: Periods = [];
const mockIsWithin = (periods: Periods) =>
  periods.some(([from, to]) => Date.now() >= from && Date.now() < to);
jest.mock('@/device/app-state', () => ({ isForeground: () => mockIsWithin(mockActive) }));
jest.mock('@/device/network', () => ({
  network: { current: async () => ({ isConnected: mockIsWithin(mockConnected) }) },
}));

beforeEach(() => jest.useFakeTimers({ now: 0 }));
afterEach(() => jest.useRealTimers());

const ALWAYS: Periods = [[0, Infinity]];

test.each<[string, connected: Periods, active: Periods, ready: boolean, after: number]>([
  ['connected all the time', ALWAYS, ALWAYS, true, 800],
  ['connected after a while', [[3000, Infinity]], ALWAYS, true, 3800],
  [
    'interrupted once',
    [
      [0, 700],
      [1000, Infinity],
    ],
    ALWAYS,
    true,
    1850,
  ],
  ['never connected', [], ALWAYS, false, 5000],
  [
    'in the background for a while',
    ALWAYS,
    [
      [0, 500],
      [2000, Infinity],
    ],
    true,
    2850,
  ],
])('waiting for the network: %s', async (_, connected, active, ready, after) => {
  mockConnected = connected;
  mockActive = active;
  let ended: [boolean, number] | undefined;
  void waitForNetworkReady().then(outcome => (ended = [outcome, Date.now()]));
  await jest.advanceTimersByTimeAsync(7000);
  expect(ended).toEqual([ready, after]);
});
