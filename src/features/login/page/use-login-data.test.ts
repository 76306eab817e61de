/*
 * Checks the stored account, the captcha key and the expiry of consent through the real hook and
 * store. Only the device storage, environment, API and translations are replaced.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useLoginAgreementStore } from './login-agreement';
import { useLoginData } from './use-login-data';

/**
 * Jest moves `jest.mock` calls to the top of the file and lets their factories use outer variables
 * only if the names begin with `mock`.
 */
const mockStored = new Map<string, string>();
jest.mock('@/device/storage', () => ({
  keyValueStorage: {
    getItem: (key: string) => mockStored.get(key) ?? null,
    setItem: (key: string, value: string) => mockStored.set(key, value),
    removeItem: (key: string) => mockStored.delete(key),
  },
}));
// With `true`, the phone tab would be missing and a stored phone login would be ignored.
jest.mock('@/core/environments', () => ({ isSingapore: false }));
jest.mock('../api', () => ({}));
jest.mock('@/localisation/i18n', () => ({ useTranslation: () => ({ t: (key: string) => key }) }));

/** Opens a login screen, whose phone field reports its calling code. */
const open = async () => {
  const { result } = renderHook(() => useLoginData());
  // The asynchronous `act` also lets the pending read of the last login finish, so the prefilled
  // account is in place.
  await act(async () => result.current.handleAreaCodeChange(86));
  return result;
};
const storedLogin = () => JSON.parse(mockStored.get('LAST_LOGIN_INFO') ?? 'null') as unknown;

test('the next login screen is prefilled with the last valid account', async () => {
  const first = await open();
  act(() => first.current.handlePhoneChange('13800138000'));
  expect(storedLogin()).toEqual({ loginType: 'phone', account: '13800138000' });
  // One digit short, so the number is invalid and the stored one is removed.
  act(() => first.current.handlePhoneChange('1380013800'));
  expect(storedLogin()).toBeNull();
  act(() => first.current.handleTypeChange('email'));
  act(() => first.current.handleEmailChange('ada@varnel.example'));

  const second = await open();
  expect(second.current).toMatchObject({ loginType: 'email', account: 'ada@varnel.example' });
  // Selecting the tab that is already active still clears the entries and the stored account.
  act(() => second.current.handleTypeChange('email'));
  expect(second.current.account).toBe('');
  expect(storedLogin()).toBeNull();

  act(() => second.current.handleEmailChange('ada@varnel.example'));
  // the phone field also reports the calling code of a prefilled number
  act(() => second.current.handleAreaCodeChange(852));
  expect(storedLogin()).not.toBeNull();
  act(() => second.current.handleEmailChange(''));
  expect(storedLogin()).toBeNull();
});

test('a late error response does not reopen a captcha that the user has closed', async () => {
  const screen = await open();
  act(() => screen.current.refreshCaptcha());
  // This function belongs to the render with the open captcha and remembers its key. After the
  // reset the current key is empty, the two differ, and the call changes nothing.
  const refreshAfterError = screen.current.refreshCaptcha;
  act(() => screen.current.resetCaptcha());
  act(() => refreshAfterError());
  expect(screen.current.imageCaptcha.captchaKey).toBe('');
});

test('consent expires after a week', () => {
  const week = 604_800_000;
  const agreement = useLoginAgreementStore.getState;
  // The clock starts at 1000 because a consent time of 0 would count as no consent.
  jest.useFakeTimers({ now: 1000 });
  agreement().setIsAgree(true);
  jest.setSystemTime(1000 + week);
  // An age of exactly one week is still valid; one millisecond more deletes the consent.
  expect(agreement().checkAgreementValid()).toBe(true);
  jest.setSystemTime(1001 + week);
  expect(agreement().checkAgreementValid()).toBe(false);
  expect(agreement().isAgree).toBe(false);
  jest.useRealTimers();
});
