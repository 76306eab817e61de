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
  ['nothing stored', null, 'zh', 'zh'],
  ['nothing stored in the overseas edition', null, 'en', 'en'],
  ['a stored language', 'en', 'zh', 'en'],
  ['an unsupported stored language', 'fr', 'zh', 'zh'],
] as const)('initial language with %s', async (_name, stored, edition, expected) => {
  if (stored) mockStore.set(LANG_STORAGE_KEY, stored);
  await initI18n(edition);
  expect(i18n.language).toBe(expected);
  expect(i18n.t('actions.cancel')).toBe(expected === 'zh' ? '取消' : 'Cancel');
});

test('the language of the edition is used if the stored one cannot be read', async () => {
  mockRefuses = true;
  await initI18n('en');
  expect(i18n.language).toBe('en');
});

test('a language change updates mounted components and is stored', async () => {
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

test('a language that cannot be stored is still used until the app restarts', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await initI18n('zh');
  mockRefuses = true;
  await changeLanguage('en');
  expect(i18n.language).toBe('en');
});
