import { renderHook } from '@testing-library/react-native';
import type { PositionFix, PositionProblem } from '@/device/types';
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
let mockOutcomes: (PositionProblem | 'fix' | 'break')[] = [];
const mockSeen: unknown[] = [];
jest.mock('@/core/permissions/permissions', () => ({
  PermissionType: {},
  checkAndRequestPermission: async () => mockAllowed,
}));
jest.mock('@/device/position', () => ({
  locate: async () => {
    const outcome = mockOutcomes.shift();
    if (outcome === 'break') throw new Error('broken');
    return outcome === 'fix' ? { fix: FIX } : { problem: outcome };
  },
}));
jest.mock('@/core/stores/session', () => ({
  useUserInfo: { getState: () => ({ user: { id: '7' } }) },
}));
jest.mock('@/core/services/analytics', () => ({
  PostHog: {
    capture: (event: string, { result, user_id }: Record<string, unknown>) =>
      mockSeen.push([event, user_id, result].filter(Boolean).join(' ')),
  },
}));
jest.mock('@/core/overlays/use-toast', () => ({
  useToast: () => ({
    showLoading: (text: string) => mockSeen.push(text),
    hideLoading: () => mockSeen.push('hidden'),
  }),
}));

const TRIGGER = 'loc_check_trigger 7';
const WAITED = ['正在获取位置...', 'hidden'];

test.each<[string, typeof mockOutcomes, object | null, string[]]>([
  ['a fix', ['fix'], { latitude: 31.2, accuracy: 0, timestamp: 7, scenario: 'SUCCESS' }, WAITED],
  ['a fix at the second attempt', ['timeout', 'fix'], { scenario: 'SUCCESS' }, WAITED],
  [
    'two time-outs',
    ['timeout', 'timeout'],
    { latitude: 0, accuracy: null, scenario: 'TIMEOUT', canRetry: true },
    ['正在获取位置...', 'loc_check_result 7 timeout', 'hidden'],
  ],
  [
    'no service, which is not asked again',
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
  ['a broken attempt', ['break'], null, WAITED],
])('%s', async (_, outcomes, expected, seen) => {
  mockSeen.length = 0;
  mockOutcomes = [...outcomes];
  const { result } = await renderHook(useLocation);
  const found = await result.current.fetchLocation();
  if (expected) expect(found).toMatchObject(expected);
  else expect(found).toBeNull();
  expect(mockSeen).toEqual([TRIGGER, ...seen]);
});

test('without the permission nothing is asked of the device', async () => {
  mockSeen.length = 0;
  mockAllowed = false;
  const { result } = await renderHook(useLocation);
  expect(await result.current.fetchLocation()).toBeNull();
  expect(mockSeen).toEqual([TRIGGER, 'loc_check_result 7 denied']);
});
