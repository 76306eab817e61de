/*
 * Tests the update check together with the real lookup and version comparison; only requests,
 * settings, storage and system data are replaced. Android versions come from the mocked server
 * alone, iOS versions need both the server and the mocked store. Dismissals go through the
 * in-memory storage, which is emptied before each test.
 */
import axios from 'axios';
import { request } from '@/core/request/request';
import { system } from '@/device/system';
import { DISMISS_UNTIL, VersionUpdate } from './version-update';

jest.mock('@/core/request/request', () => ({ request: { get: jest.fn() } }));
jest.mock('@/core/settings', () => ({ settings: require('../../../settings.json') }));
// `os` is left out because each test assigns it to this shared object before checking.
jest.mock('@/device/system', () => ({ system: { appVersion: '1.0.32', bundleId: 'app' } }));

const mockStored = new Map<string, string>();
jest.mock('@/device/storage', () => ({
  keyValueStorage: {
    getItem: (key: string) => mockStored.get(key) ?? null,
    setItem: (key: string, value: string) => mockStored.set(key, value),
  },
}));

const server = jest.mocked(request.get);
const store = jest.spyOn(axios, 'get');

const answer = (data: unknown) => ({ code: 200, msg: '', data });
/**
 * `latestVersion` is `unknown` so that a row can leave it undefined.
 */
const android = (latestVersion: unknown, updateType = 'normal') =>
  answer({ Android: { latestVersion, updateType, releaseNotes: '', apkUrl: 'https://apk.test' } });
const found = (...results: object[]) => ({ data: { resultCount: results.length, results } });

beforeEach(() => {
  mockStored.clear();
  server.mockReset();
});

/**
 * `canContinue` is false only when the dialog was opened. A failed check lets the user continue,
 * but is marked with `failed`.
 */
const OFFERED = { canContinue: false };
const CURRENT = { canContinue: true };
const UNKNOWN = { canContinue: true, failed: true };

// An empty `IOS` record is enough, since the version comes from the store. If either source fails,
// the result is unknown, even with 2.0 in the store.
test.each([
  ['android', 'a newer version', android('1.1'), undefined, OFFERED],
  ['android', 'the same version', android('1.0.32'), undefined, CURRENT],
  ['android', 'a version without a name', android(undefined), undefined, UNKNOWN],
  ['android', 'no version for this system', answer({}), undefined, UNKNOWN],
  ['android', 'a failed request', new Error(), undefined, UNKNOWN],
  ['ios', 'a newer version', answer({ IOS: {} }), found({ version: '2.0' }), OFFERED],
  ['ios', 'no app in the store', answer({ IOS: {} }), found(), UNKNOWN],
  ['ios', 'a failed request to the store', answer({ IOS: {} }), new Error(), UNKNOWN],
  ['ios', 'a failed request to the server', new Error(), found({ version: '2.0' }), UNKNOWN],
] as const)('%s, %s', async (os, _, served, published, expected) => {
  Object.assign(system, { os });
  server.mockImplementation(async () => {
    if (served instanceof Error) throw served;
    return served;
  });
  store.mockImplementation(async () => {
    if (published instanceof Error) throw published;
    return published;
  });
  // A new instance for each row, so no callbacks or dialog state carry over.
  expect(await new VersionUpdate().checkVersionUpdate()).toEqual(expected);
});

test('a dismissed update is offered again after some hours, or with `ignoreLimits`', async () => {
  Object.assign(system, { os: 'android' });
  server.mockResolvedValue(android('2.0'));
  const update = new VersionUpdate();
  const onDismissed = jest.fn();
  // the second check doesn't send a request, but its callback is used
  const checks = [update.checkVersionUpdate(), update.checkVersionUpdate({ onDismissed })];
  expect(await Promise.all(checks)).toEqual([OFFERED, OFFERED]);
  expect(server).toHaveBeenCalledTimes(1);

  update.dismissed(1);
  expect(onDismissed).toHaveBeenCalledTimes(1);
  // The stored time is still ahead, so the check ends before sending a request.
  expect(await update.checkVersionUpdate()).toEqual(CURRENT);
  expect(await update.checkVersionUpdate({ ignoreLimits: true })).toEqual(OFFERED);
  // One millisecond in the past, which ends the pause.
  mockStored.set(DISMISS_UNTIL, String(Date.now() - 1));
  expect(await update.checkVersionUpdate()).toEqual(OFFERED);

  server.mockResolvedValue(android('2.0', 'force'));
  mockStored.clear();
  // `dismissed` takes `isForceUpdate` from the info of the last shown update, so the forced one
  // must be shown first.
  await update.checkVersionUpdate();
  update.dismissed(1);
  expect(mockStored.has(DISMISS_UNTIL)).toBe(false);
  // Still 1, because the first dismissal cleared the callbacks and no later check passed new ones.
  expect(onDismissed).toHaveBeenCalledTimes(1);
});
