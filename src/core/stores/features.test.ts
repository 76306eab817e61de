import { act, renderHook } from '@testing-library/react-native';
import { useFeatures, useFeatureStore } from './features';

let mockFile: () => unknown = () => ({});
const mockFetch = jest.fn(async () => mockFile());
jest.mock('@/core/static-files', () => ({ fetchStaticFile: () => mockFetch() }));

const { fetchConfig } = useFeatureStore.getState();

const visible = (key: string, feature?: string) => {
  const { result, unmount } = renderHook(() => useFeatures(key, feature));
  unmount();
  return result.current.visible;
};

const pages = {
  login: { visible: false, features: { certificationVisible: true, liteLLMVisible: false } },
  community: { visible: false },
  home: { features: { game: null } },
};

test('everything is hidden until the config is loaded', () => {
  expect([visible('markets'), visible('home', 'authUnlockItem')]).toEqual([false, false]);
});

test.each([
  ['login', undefined, false],
  ['login.certificationVisible', undefined, true],
  ['login.liteLLMVisible.more', undefined, false],
  ['login', 'liteLLMVisible', false],
  ['login.unknown', undefined, true],
  ['community', undefined, false],
  ['community.anything', undefined, true],
  ['home', undefined, true],
  ['home.game', undefined, true],
  ['markets', undefined, true],
])('visibility with a loaded config: %s %s', async (key, feature, expected) => {
  mockFile = () => ({ pages });
  await act(fetchConfig);
  expect(visible(key, feature)).toBe(expected);
});

test.each([
  ['no pages', () => ({}), 'Invalid feature config'],
  ['an array of pages', () => ({ pages: [] }), 'Invalid feature config'],
  [
    'a failed request',
    () => {
      throw new Error('HTTP error! status: 404');
    },
    'HTTP error! status: 404',
  ],
])('the last config is kept after a response with %s', async (_, file, error) => {
  mockFile = () => ({ pages });
  await act(fetchConfig);
  mockFile = file;
  await act(fetchConfig);
  expect(useFeatureStore.getState()).toMatchObject({ error, isFetched: false, loading: false });
  expect([visible('community'), visible('markets')]).toEqual([false, true]);
});

test('parallel calls share one request', async () => {
  mockFetch.mockClear();
  await act(() => Promise.all([fetchConfig(), fetchConfig(), fetchConfig()]));
  expect(mockFetch).toHaveBeenCalledTimes(1);
  await act(fetchConfig);
  expect(mockFetch).toHaveBeenCalledTimes(2);
});
