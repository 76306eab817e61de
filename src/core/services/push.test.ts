import type { PushEvent, PushListeners } from '@/device/types/push';

let mockListeners: PushListeners | undefined;
let mockId = '';
const mockCalls: string[] = [];
jest.mock('@/device/push', () => {
  const recorded =
    (name: string) =>
    (...given: unknown[]) =>
      void mockCalls.push([name, ...given].join(' '));
  return {
    push: {
      prepare: recorded('prepare'),
      subscribe: (listeners: PushListeners) => (mockListeners = listeners),
      start: recorded('start'),
      registrationId: async () => {
        mockCalls.push('id');
        return mockId;
      },
      setAlias: recorded('alias'),
      deleteAlias: recorded('no alias'),
      isEnabled: async () => true,
      clearBadge: recorded('clear'),
    },
  };
});
let mockForeground = true;
jest.mock('@/device/app-state', () => ({ isForeground: () => mockForeground }));
jest.mock('@/device/permissions', () => ({ permissions: { request: async () => ['granted'] } }));
jest.mock('@/core/log', () => ({ log: () => {} }));
jest.mock('@/core/settings', () => ({ settings: { push: { appKey: 'key' } } }));

const service = ({ isEmulator = false, isSingapore = false } = {}) => {
  jest.resetModules();
  jest.doMock('@/device/system', () => ({ system: { os: 'ios', isEmulator } }));
  jest.doMock('@/core/environments', () => ({ isSingapore }));
  return (require('./push') as typeof import('./push')).JPushService;
};

beforeEach(() => {
  jest.useFakeTimers();
  for (const level of ['log', 'warn', 'error'] as const)
    jest.spyOn(console, level).mockImplementation();
  mockListeners = undefined;
  mockCalls.length = 0;
});
afterEach(() => jest.useRealTimers());

test('the service starts once, and sets aliases only after the start', () => {
  const push = service();
  push.setAlias('7');
  push.init();
  push.init();
  push.setAlias('7');
  push.deleteAlias();
  expect(mockCalls).toEqual(['prepare', 'start [object Object]', 'alias 7', 'no alias']);
});

test.each([
  ['an emulator', { isEmulator: true }, false],
  ['the overseas edition', { isSingapore: true }, true],
])('the service does not start in %s', async (_, environment, enabled) => {
  const push = service(environment);
  push.init();
  push.setAlias('7');
  expect(mockCalls).toEqual([]);
  const onResult = jest.fn();
  await push.checkPermission(onResult);
  expect(onResult).toHaveBeenCalledWith(enabled);
});

test('a missing registration id is requested again up to ten times', async () => {
  service().init();
  mockListeners?.onConnection(true);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(mockCalls.filter(call => call === 'id')).toHaveLength(11);
  expect(console.error).toHaveBeenCalledTimes(1);

  mockId = 'device';
  mockListeners?.onConnection(true);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(mockCalls.filter(call => call === 'id')).toHaveLength(12);
});

test.each([
  ['notificationOpened', false, true],
  ['notificationArrived', true, true],
  ['notificationArrived', false, false],
] as const)('%s with the app on screen (%s) clears the tray: %s', (type, onScreen, clears) => {
  service().init();
  mockForeground = onScreen;
  mockListeners?.onNotification({ notificationEventType: type } as PushEvent);
  expect(mockCalls.includes('clear')).toBe(clears);
});
