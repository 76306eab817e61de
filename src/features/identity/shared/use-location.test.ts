import { renderHook } from '@testing-library/react-native';
import type { PositionFix, PositionProblem } from '@/device/types/position';
import { useLocation } from './use-location';

const FIX: PositionFix = {
  latitude: 31.2,
  longitude: 121.5,
  accuracy: null,
  altitude: 4,
  heading: null,
  speed: null,
  timestamp: 7,
};

let mockAllowed = true;
let mockOutcomes: (PositionProblem | 'fix' | 'reject')[] = [];
const mockCalls: unknown[] = [];
jest.mock('@/core/permissions/permissions', () => ({
  PermissionType: {},
  checkAndRequestPermission: async () => mockAllowed,
}));
jest.mock('@/device/position', () => ({
  locate: async () => {
    const outcome = mockOutcomes.shift();
    if (outcome === 'reject') throw new Error('rejected');
    return outcome === 'fix' ? { fix: FIX } : { problem: outcome };
  },
}));
jest.mock('@/core/stores/session', () => ({
  useUserInfo: { getState: () => ({ user: { id: '7' } }) },
}));
jest.mock('@/core/services/analytics', () => ({
  PostHog: {
    capture: (event: string, { result, user_id }: Record<string, unknown>) =>
      mockCalls.push([event, user_id, result].filter(Boolean).join(' ')),
  },
}));
jest.mock('@/core/overlays/use-toast', () => ({
  useToast: () => ({
    showLoading: (text: string) => mockCalls.push(text),
    hideLoading: () => mockCalls.push('hidden'),
  }),
}));

const TRIGGER = 'loc_check_trigger 7';
const LOADING = ['正在获取位置...', 'hidden'];

test.each<[string, typeof mockOutcomes, object | null, string[]]>([
  ['success', ['fix'], { latitude: 31.2, accuracy: 0, timestamp: 7, scenario: 'SUCCESS' }, LOADING],
  ['a timeout is retried once', ['timeout', 'fix'], { scenario: 'SUCCESS' }, LOADING],
  [
    'two timeouts',
    ['timeout', 'timeout'],
    { latitude: 0, accuracy: null, scenario: 'TIMEOUT', canRetry: true },
    ['正在获取位置...', 'loc_check_result 7 timeout', 'hidden'],
  ],
  [
    'an unavailable service is not retried',
    ['unavailable', 'fix'],
    { scenario: 'SYSTEM_UNAVAILABLE', canRetry: true },
    ['正在获取位置...', 'loc_check_result 7 failed', 'hidden'],
  ],
  [
    'another problem',
    ['unknown'],
    { scenario: 'UNKNOWN_ERROR' },
    ['正在获取位置...', 'loc_check_result 7 failed', 'hidden'],
  ],
  ['a rejected request', ['reject'], null, LOADING],
])('locating the phone: %s', async (_, outcomes, expected, calls) => {
  mockCalls.length = 0;
  mockOutcomes = [...outcomes];
  const { result } = await renderHook(useLocation);
  const found = await result.current.fetchLocation();
  if (expected) expect(found).toMatchObject(expected);
  else expect(found).toBeNull();
  expect(mockCalls).toEqual([TRIGGER, ...calls]);
});

test('the phone is not located without the permission', async () => {
  mockCalls.length = 0;
  mockAllowed = false;
  const { result } = await renderHook(useLocation);
  expect(await result.current.fetchLocation()).toBeNull();
  expect(mockCalls).toEqual([TRIGGER, 'loc_check_result 7 denied']);
});
