/*
 * Loads the session and settings stores on top of in-memory device modules and a fake server, and
 * checks what is restored, saved, reset or dropped. The two storage maps live outside the stores,
 * so calling `start` again acts as a restart that finds what the previous run saved. The tests
 * steer the fakes through the `mock` variables, which have to be set before the action that reads
 * them. `beforeEach` resets the storage, lock, foreground and step variables; `mockAnswer` carries
 * over, so tests that depend on a response set it themselves.
 */
import type { TradePreferences } from '@/core/api/user';

/**
 * Jest moves `jest.mock` calls above these declarations and only lets their factories use outer
 * variables whose names start with `mock`. The maps are touched inside the methods, not while the
 * factory runs, so they are initialised by then.
 */
const mockStored = new Map<string, string>();
const mockSecure = new Map<string, string>();
let mockLocked = false;
jest.mock('@/device/storage', () => ({
  keyValueStorage: {
    getItem: (key: string) => mockStored.get(key) ?? null,
    setItem: (key: string, value: string) => mockStored.set(key, value),
  },
}));
jest.mock('@/device/secure-storage', () => ({
  secureStorage: {
    // A locked read throws, while a missing key gives null, so the stores can tell "not readable
    // now" from "no login".
    getItem: (key: string) => {
      if (mockLocked) throw new Error('The credentials are locked');
      return mockSecure.get(key) ?? null;
    },
    setItem: (key: string, value: string) => mockSecure.set(key, value),
    removeItem: (key: string) => mockSecure.delete(key),
  },
}));

let mockForeground = true;
/**
 * Does nothing until a listener subscribes. Only the latest listener is kept, which belongs to the
 * most recently started stores.
 */
let mockComeBack = () => {};
jest.mock('@/device/app-state', () => ({
  isForeground: () => mockForeground,
  subscribeForeground: (listener: (foreground: boolean) => void) => {
    mockComeBack = () => listener(true);
    return () => {};
  },
}));

/**
 * Shared by both service mocks, so that the order of their calls can be checked.
 */
const mockSteps: string[] = [];
jest.mock('@/core/services/push', () => ({
  JPushService: { deleteAlias: () => mockSteps.push('alias') },
}));
jest.mock('@/core/services/analytics', () => ({
  PostHog: { reset: () => mockSteps.push('analytics') },
}));

type Answer = { code?: number; data?: unknown } | 'failure';
/**
 * Read when `get` is called. 'failure' rejects with an empty object, anything else is the whole
 * response.
 */
let mockAnswer: Answer = 'failure';
jest.mock('@/core/request/request', () => ({
  connectSession: () => {},
  request: { get: async () => (mockAnswer === 'failure' ? Promise.reject({}) : mockAnswer) },
}));

/**
 * The record format of zustand's `persist`, with its default version 0.
 */
const persisted = (state: object) => JSON.stringify({ state, version: 0 });
const user = { id: '7', nickname: '小沃', isCertified: 1 };

/** Simulates an app start by loading the stores again. */
const start = () => {
  // Without the reset, `require` would return the stores already in memory, and nothing would be
  // read from storage.
  jest.resetModules();
  const { useUserInfo } = require('./session') as typeof import('./session');
  const { useUserSettings } = require('./settings') as typeof import('./settings');
  // Returns the getters rather than a state, so each `session()` or `settings()` call sees the
  // current values.
  return { session: useUserInfo.getState, settings: useUserSettings.getState };
};

beforeEach(() => {
  [mockStored, mockSecure].forEach(map => map.clear());
  mockLocked = false;
  mockForeground = true;
  mockSteps.length = 0;
  jest.spyOn(console, 'warn').mockImplementation();
});

// The token 'abc' is in secure storage for every row. An empty token in the result therefore means
// that it was not used, because the user record was missing or unreadable or the credentials were
// locked.
test.each<[string, record: string | undefined, locked: boolean, token: string]>([
  ['a stored login', persisted({ user, isVerified: true }), false, 'abc'],
  ['nothing stored', undefined, false, ''],
  ['invalid JSON', '{"state":{"us', false, ''],
  ['locked credentials', persisted({ user }), true, ''],
])('app start with %s', (_, record, locked, token) => {
  if (record) mockStored.set('user-storage', record);
  mockSecure.set('access-token', 'abc');
  mockLocked = locked;
  const { session } = start();
  // Hydration must finish in every row, even if nothing could be restored.
  expect(session()).toMatchObject({ _hasHydrated: true, token, user: token ? user : null });
});

test('if the phone is locked, the login is restored later and not overwritten until then', () => {
  mockStored.set('user-storage', persisted({ user }));
  mockSecure.set('access-token', 'abc');
  // Locked in the background, unlike the locked row above, which starts in the foreground and
  // finishes hydration without a login.
  [mockLocked, mockForeground] = [true, false];
  const { session } = start();
  // A change before the restore. If it were saved now, it would replace the stored record and
  // `user` would be lost below.
  session().updatePhone('13800138000');
  expect(session()).toMatchObject({ _hasHydrated: false, token: '' });

  [mockLocked, mockForeground] = [false, true];
  mockComeBack();
  expect(session()).toMatchObject({ _hasHydrated: true, token: 'abc', user });
});

test('a login survives a restart, and a logout only keeps consent and preference', async () => {
  let { session, settings } = start();
  // `isVerified` is not set here but expected after the restart, so it has to be derived from
  // these certification fields.
  session().updateUser({ ...user, isCertified: 2, isNetCardCertified: 1 } as never);
  session().updateToken('abc', 'def');
  settings().setIsAgreePrivacy(true);
  settings().setAppPreference('game');
  settings().updateTradeSettings({ orderType: 2 } as TradePreferences);

  // From here on, values can only come from the two storages. The parentheses are needed because a
  // statement can't start with a destructuring brace.
  ({ session, settings } = start());
  expect(session()).toMatchObject({ token: 'abc', refreshToken: 'def', isVerified: true });
  // The token belongs in secure storage only, not in the plain user record.
  expect(mockStored.get('user-storage')).not.toContain('abc');
  expect(settings().tradeSettings.orderType).toBe(2);

  expect(await session().logout()).toBe(true);
  expect(mockSteps).toEqual(['alias', 'analytics']);
  // Checks the running stores first and then freshly loaded ones, so a reset that only reached
  // memory would fail in the second round.
  for (const state of [{ session, settings }, start()]) {
    expect(state.session()).toMatchObject({ _hasHydrated: true, token: '', user: null });
    expect(state.settings()).toMatchObject({
      isAgreePrivacy: true,
      appPreference: 'game',
      tradeSettings: { orderType: 1, priceLimitStart: 1, indicatorColor: 0 },
      securitySettings: { totpEnabled: false },
    });
  }
  // Both the access token and the refresh token must be gone.
  expect(mockSecure.size).toBe(0);
});

test('consent given before the settings are restored is kept', async () => {
  const { settings } = start();
  settings().setIsAgreePrivacy(true);
  const stored = { isAgreePrivacy: false, appPreference: 'all' };
  // Replaces whatever the store has saved by now, so the stored consent is false while the one in
  // memory is true.
  mockStored.set('user-settings-storage', persisted(stored));
  // No module reset here, so this is the same store that `settings` reads.
  const { useUserSettings } = require('./settings') as typeof import('./settings');
  await useUserSettings.persist.rehydrate();
  expect(settings()).toMatchObject({ isAgreePrivacy: true, appPreference: 'all' });
});

test('settings are updated from the response, and missing fields keep their value', async () => {
  const { settings } = start();
  // `limitPrompt` is null and `orderType` is absent; both must keep their default of 1.
  mockAnswer = { code: 200, data: { orderTimeout: 12, limitPrompt: null } };
  await settings().loadTradeSettings();
  expect(settings().tradeSettings).toMatchObject({
    orderTimeout: 12,
    limitPrompt: 1,
    orderType: 1,
  });

  // The server sends 1 where the store holds true. The two flags it leaves out stay false.
  mockAnswer = { code: 200, data: { totpEnabled: 1 } };
  await settings().checkTotpEnabledStatus();
  const on = { totpEnabled: true, loginTotpEnabled: false, payTotpEnabled: false };
  expect(settings().securitySettings).toEqual(on);

  // Neither call may reject, and the values from the earlier responses must remain.
  mockAnswer = 'failure';
  await settings().checkTotpEnabledStatus();
  await settings().loadTradeSettings();
  expect([settings().securitySettings, settings().tradeSettings.orderTimeout]).toEqual([on, 12]);
});

test('settings that arrive after a logout are dropped', async () => {
  const { session, settings } = start();
  // One answer serves both requests, as each picks its own fields.
  mockAnswer = { code: 200, data: { limitPrompt: 2, totpEnabled: 1 } };
  // Not awaited, so that the logout begins while both are still pending.
  const pending = [settings().loadTradeSettings(), settings().checkTotpEnabledStatus()];
  await session().logout();
  await Promise.all(pending);
  expect(settings()).toMatchObject({
    tradeSettings: { limitPrompt: 1 },
    securitySettings: { totpEnabled: false },
  });
});

test('an empty e-mail address from the server does not replace the stored one', async () => {
  const { session } = start();
  session().updateEmail('a@b.cn');
  mockAnswer = { code: 200, data: '' };
  // The caller gets the server's empty text, but the store keeps its address.
  expect([await session().fetchUserEmail(), session().email]).toEqual(['', 'a@b.cn']);
  mockAnswer = { code: 200, data: 'new@b.cn' };
  expect([await session().fetchUserEmail(), session().email]).toEqual(['new@b.cn', 'new@b.cn']);
});

test('a phone number that arrives after another login is dropped', async () => {
  const { session } = start();
  session().updateToken('abc', '');
  mockAnswer = { code: 200, data: '13800138000' };
  const pending = session().fetchUserPhoneNumber();
  // The token changes before the response is handled, so the number belongs to the previous login
  // and must reach neither the caller nor the store.
  session().updateToken('def', '');
  expect([await pending, session().phone]).toEqual(['', '']);
});
