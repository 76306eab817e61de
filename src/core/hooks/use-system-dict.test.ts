import { renderHook, waitFor } from '@testing-library/react-native';
import { useSystemDict } from './use-system-dict';

const ITEMS = [
  { itemValue: '3', itemName: '成功', displayColor: 'success', sort: 1 },
  { itemValue: 4, itemName: null },
];

const mockAnswers: Record<string, unknown> = {
  '/system/dict/getDictDetailByDictCode TYPES': { systemDictItemDtoList: ITEMS },
  '/system/dict/getDictDetailByDictCode TYPES_EN': { systemDictItemDtoList: [] },
  '/system/dict/getDictDetailByDictCode TORN': { systemDictItemDtoList: [null] },
  '/system/dict/getDictListByDictCode TYPES,STATUS': [
    { dictCode: 'TYPES', systemDictItemDtoList: ITEMS },
  ],
};
const mockGet = jest.fn(async (path: string, { dictCode }: { dictCode: string }) => {
  const data = mockAnswers[`${path} ${dictCode}`];
  if (!data) throw { code: 500 };
  return { code: 200, data };
});
jest.mock('@/core/request/request', () => ({
  request: { get: (path: string, query: { dictCode: string }) => mockGet(path, query) },
}));

const READ = [
  { ...ITEMS[0], value: 3, label: '成功', color: '#13deb9' },
  { ...ITEMS[1], value: 4, label: '', color: '#409eff' },
];

test('items have a value, a label and a colour, and are reloaded when the code changes', async () => {
  const { result, rerender } = renderHook(({ code }: { code: string }) => useSystemDict(code), {
    initialProps: { code: 'TYPES' },
  });
  expect(result.current).toEqual({ loading: true, dict: [] });
  await waitFor(() => expect(result.current).toEqual({ loading: false, dict: READ }));

  rerender({ code: 'TYPES_EN' });
  await waitFor(() => expect(result.current).toEqual({ loading: false, dict: [] }));
  rerender({ code: 'UNKNOWN' });
  const failed = { loading: false, dict: [], failed: expect.anything() };
  await waitFor(() => expect(result.current).toEqual(failed));
});

test('several codes give one array of items each', async () => {
  const { result } = renderHook(() => useSystemDict(['TYPES', 'STATUS']));
  expect(result.current.dict).toEqual([[], []]);
  await waitFor(() => expect(result.current).toEqual({ loading: false, dict: [READ, []] }));
  expect(mockGet).toHaveBeenCalledTimes(4);
});

test('no request is sent without a code', () => {
  mockGet.mockClear();
  const { result, unmount } = renderHook(() => useSystemDict(''));
  expect(result.current).toEqual({ loading: false, dict: [] });
  expect(mockGet).not.toHaveBeenCalled();
  unmount();
});

test('a malformed dictionary gives no items instead of an exception', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const { result } = renderHook(() => useSystemDict('TORN'));
  await waitFor(() => expect(result.current).toEqual({ loading: false, dict: [] }));
  expect(warn).toHaveBeenCalled();
});
