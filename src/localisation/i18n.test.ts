import { act, renderHook } from '@testing-library/react-native';
import { changeLanguage, i18n, initI18n, LANG_STORAGE_KEY, useTranslation } from './i18n';

const mockStore = new Map<string, string>();
let mockRefuses = false;
const mockAccess = () => {
  if (mockRefuses) throw new Error('storage is locked');
  return mockStore;
};

jest.mock('@/device/storage', () => ({
  keyValueStorage: {
    getItem: (key: string) => mockAccess().get(key) ?? null,
    setItem: (key: string, value: string) => mockAccess().set(key, value),
  },
}));

beforeEach(() => {
  mockStore.clear();
  mockRefuses = false;
});

test.each([
  ['no choice yet', null, 'zh', 'zh'],
  ['no choice yet, overseas edition', null, 'en', 'en'],
  ['a stored choice', 'en', 'zh', 'en'],
  ['a stored text that names no language', 'fr', 'zh', 'zh'],
] as const)('starts with %s', async (_name, stored, edition, expected) => {
  if (stored) mockStore.set(LANG_STORAGE_KEY, stored);
  await initI18n(edition);
  expect(i18n.language).toBe(expected);
  expect(i18n.t('actions.cancel')).toBe(expected === 'zh' ? '取消' : 'Cancel');
});

test('starts in the language of the edition when the stored one cannot be read', async () => {
  mockRefuses = true;
  await initI18n('en');
  expect(i18n.language).toBe('en');
});

test('a change reaches open screens at once and is remembered', async () => {
  await initI18n('zh');
  const { result } = renderHook(() => useTranslation('order'));
  const before = result.current.t;
  expect(before('orderList.status.expired')).toBe('超时撤单');

  await act(() => changeLanguage('en'));
  expect(result.current.t('orderList.status.expired')).toBe('Expired');
  expect(result.current.t).not.toBe(before);
  expect(result.current.text('common:loading.deleting')).toBe('Deleting...');
  expect(mockStore.get(LANG_STORAGE_KEY)).toBe('en');
});

test('a choice that cannot be stored holds for this run', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await initI18n('zh');
  mockRefuses = true;
  await changeLanguage('en');
  expect(i18n.language).toBe('en');
});
