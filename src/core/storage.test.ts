import { EXPIRY_TIME, PersistStorageWithExpiry, Storage } from './storage';

const mockStore = new Map<string, string>();
let mockRefuses = false;
jest.mock('@/device/storage', () => {
  const guarded =
    <Inputs extends unknown[], Outcome>(action: (...inputs: Inputs) => Outcome) =>
    (...inputs: Inputs) => {
      if (mockRefuses) throw new Error('The device refuses');
      return action(...inputs);
    };
  return {
    keyValueStorage: {
      getItem: guarded((key: string) => mockStore.get(key) ?? null),
      setItem: guarded((key: string, value: string) => mockStore.set(key, value)),
      removeItem: guarded((key: string) => mockStore.delete(key)),
      getAllKeys: guarded(() => [...mockStore.keys()]),
      clear: guarded(() => mockStore.clear()),
    },
  };
});

beforeEach(() => {
  mockStore.clear();
  mockRefuses = false;
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

test.each([
  ['a long id stays a string', '1234567890123456', '1234567890123456'],
  ['a timestamp is a number', '1718000000000', 1718000000000],
  ['a long negative number is a number', '-123456789012345', -123456789012345],
  ['an object', '{"id":"7"}', { id: '7' }],
  ['plain text that is not JSON', 'zh', 'zh'],
  ['an empty text', '""', ''],
])('reading: %s', async (_, raw, expected) => {
  mockStore.set('key', raw);
  expect(await Storage.get('key')).toEqual(expected);
  expect(await Storage.multiGet(['missing', 'key'])).toEqual({ key: expected });
});

test('stored values are returned, and missing keys give the fallback', async () => {
  await Storage.multiSet([
    ['id', '1234567890123456789'],
    ['list', [1, 'a', null]],
  ]);
  expect(await Storage.get('id')).toBe('1234567890123456789');
  expect(await Storage.get('list')).toEqual([1, 'a', null]);
  await Storage.multiRemove(['id', 'list']);
  expect([await Storage.get('id'), await Storage.get('id', 0)]).toEqual([null, 0]);
});

test('storage errors are logged instead of thrown', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  mockRefuses = true;
  expect([
    await Storage.set('key', 1),
    await Storage.get('key', 5),
    await Storage.getAllKeys(),
    await Storage.multiGet(['key']),
    await PersistStorageWithExpiry.getItem('key'),
  ]).toEqual([false, 5, [], {}, null]);
  expect(warn).toHaveBeenCalledTimes(5);
  warn.mockRestore();
});

test('a record is deleted on the first read after its lifetime', async () => {
  const { setItem, getItem, isExpired, getRemainingTime } = PersistStorageWithExpiry;
  await setItem('codes', [86], 10 * EXPIRY_TIME.MINUTE);
  jest.advanceTimersByTime(10 * EXPIRY_TIME.MINUTE);
  expect([await getItem('codes'), await getRemainingTime('codes')]).toEqual([[86], 0]);

  jest.advanceTimersByTime(1);
  expect([await isExpired('codes'), mockStore.size]).toEqual([true, 1]);
  expect([await getItem('codes'), mockStore.size]).toEqual([null, 0]);

  await setItem('forever', 'x', 0);
  jest.advanceTimersByTime(EXPIRY_TIME.MONTH);
  expect([await isExpired('forever'), await getRemainingTime('forever')]).toEqual([false, -1]);
});
