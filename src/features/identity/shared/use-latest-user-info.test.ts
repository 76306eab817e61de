import { renderHook } from '@testing-library/react-native';
import { useUserInfo } from '@/core/stores/session';
import { useLatestUserInfo } from './use-latest-user-info';

type Response = { code?: number; msg?: string; data?: unknown };

let mockResponses: Record<string, Response> = {};
const mockSteps: unknown[] = [];
let mockHasLeft = false;
const mockRequest = async (path: string) => {
  const response = mockResponses[path];
  if (response?.code !== 200) throw response ?? {};
  return response;
};
jest.mock('@/core/request/request', () => ({
  connectSession: () => {},
  request: { get: (path: string) => mockRequest(path), post: (path: string) => mockRequest(path) },
}));
jest.mock('@/core/services/analytics', () => ({ PostHog: {} }));
jest.mock('@/core/services/push', () => ({ JPushService: {} }));
jest.mock('@/core/environments', () => ({}));
jest.mock('@/device/storage', () => ({ keyValueStorage: { getItem: () => null, setItem() {} } }));
jest.mock('@/device/secure-storage', () => ({ secureStorage: {} }));
jest.mock('@react-navigation/native', () => ({ useFocusEffect: () => {} }));
jest.mock('@/core/navigation/navigation', () => ({
  useStack: () => ({
    push: (...route: unknown[]) => mockSteps.push(route),
    isOnTop: () => !mockHasLeft,
  }),
}));
jest.mock('@/core/overlays/alert', () => ({
  MyAlert: { alert: (_: string, message: string) => mockSteps.push(message) },
}));
jest.mock('@/core/overlays/use-toast', () => ({
  useToast: () => ({
    ToastSuccess: (text: string) => mockSteps.push(text),
    ToastFail: (text: string) => mockSteps.push(text),
    showLoading: () => mockSteps.push('…'),
    hideLoading: () => mockSteps.push('.'),
  }),
}));

const ACCOUNT = '/system/user/getUserLoginAccount';
const CHECK = '/system/user/certificate/preCheck';
const INFO = '/app/user/info';

const ok = (data: unknown) => ({ code: 200, data });
const known = { id: '7', isCertified: 0, organizationId: '1', organizationName: 'old' };
const bound = (phone: boolean, email: boolean) =>
  ok({ phone: { canBind: phone }, email: { canBind: email } });
const latest = (isCertified: number) =>
  ok({ userInfo: { ...known, isCertified, organizationName: 'new' } });
const passes = { [ACCOUNT]: bound(true, false), [CHECK]: ok({ organizationId: '2' }) };

beforeEach(() => {
  mockSteps.length = 0;
  useUserInfo.setState({ token: 'abc', user: { ...known } as never });
});

test.each<[string, Record<string, Response>, nextStep: unknown, stored: string]>([
  ['the bound accounts fail to load', { [ACCOUNT]: { msg: '系统繁忙' } }, '系统繁忙', 'old'],
  ['there is no response', {}, 'common:error.networkError', 'old'],
  [
    'neither phone nor e-mail is bound',
    { ...passes, [ACCOUNT]: bound(true, true) },
    ['LoginPhone', { redirectTo: 'AuthCenter' }],
    'old',
  ],
  ['the pre-check is refused', { ...passes, [CHECK]: { msg: '已冻结' } }, '已冻结', 'old'],
  [
    'the pre-check returns no data',
    { ...passes, [CHECK]: ok(null) },
    'common:error.networkError',
    'old',
  ],
  ['the user record fails to load', passes, 'home.checkFailed', 'old'],
  ['the user is not verified', { ...passes, [INFO]: latest(0) }, ['AuthCenter'], 'new'],
  ['the user is verified', { ...passes, [INFO]: latest(1) }, '已通过审核', 'new'],
  ['the record is in review', { ...passes, [INFO]: latest(2) }, '已提交认证数据，等待审核', 'new'],
])('next step if %s', async (_, responses, nextStep, stored) => {
  mockResponses = responses;
  await renderHook(useLatestUserInfo).result.current.checkUserCertifyStatus();
  expect(mockSteps).toEqual(['…', '.', nextStep]);
  expect(useUserInfo.getState().user).toMatchObject({
    organizationId: stored === 'new' ? '2' : '1',
    organizationName: stored,
  });
});

test.each(['closes the screen', 'logs out'])('no next step if the user %s', async how => {
  mockResponses = { ...passes, [INFO]: latest(0) };
  const checked = renderHook(useLatestUserInfo).result.current.checkUserCertifyStatus();
  mockHasLeft = how === 'closes the screen';
  if (!mockHasLeft) useUserInfo.setState({ token: '', user: null as never });
  await checked;
  mockHasLeft = false;
  expect(mockSteps).toEqual(['…', '.']);
});

test('a late response does not replace the user of the next login', async () => {
  mockResponses = { [INFO]: latest(1) };
  const refreshed = renderHook(useLatestUserInfo).result.current.refreshUserInfo();
  const next = { ...known, id: '8' } as never;
  useUserInfo.setState({ token: 'def', user: next });
  await refreshed;
  expect(useUserInfo.getState().user).toBe(next);
});
