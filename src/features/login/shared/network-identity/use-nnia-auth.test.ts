import { act, renderHook } from '@testing-library/react-native';
import type { ApiResult } from '@/core/request/result';
import type { WAuthResult } from '@/device/types';
import { useNNIAuth } from './use-nnia-auth';

let mockOnline: boolean;
let mockResult: Partial<WAuthResult> | Error;
let mockAnswer: ApiResult;
/** Everything that happened, in turn. */
const mockCourse: unknown[] = [];

jest.mock('./wauth', () => ({
  WAuth: {
    generateBizSeq: () => '1',
    getAuthResult: async () => {
      if (mockResult instanceof Error) throw mockResult;
      return mockResult;
    },
  },
}));
jest.mock('./wait-for-network', () => ({ waitForNetworkReady: async () => mockOnline }));
jest.mock('../../api', () => {
  const noted = (name: string) => async (proof?: object) => {
    mockCourse.push([name, proof]);
    return mockAnswer;
  };
  return { bindNetCard: noted('bind'), netCardCheckBindStatus: noted('status') };
});
jest.mock('@/core/request/request', () => ({ request: { showFailure: () => {} } }));
jest.mock('@/core/navigation/use-screen-focus', () => ({ useScreenFocus: () => true }));
jest.mock('@/localisation/i18n', () => ({
  useTranslation: () => ({ t: (key: string) => key }),
}));
jest.mock('@/core/overlays/use-toast', () => {
  const say = (text: string) => void mockCourse.push(text);
  return {
    useToast: () => ({
      ToastSuccess: say,
      ToastFail: say,
      showLoading: say,
      hideLoading: () => say('end'),
    }),
  };
});

const PROOF: Partial<WAuthResult> = { idCardAuthData: 'proof' };
const DONE: ApiResult = [null, true];
const REFUSED: ApiResult = [{ code: 5175, msg: '未认证' }, undefined];
const sent = ['bind', { bizSeq: '1', idCardAuthData: 'proof' }];

test.each<[string, Partial<WAuthResult> | Error, boolean, ApiResult, unknown[]]>([
  ['is bound', PROOF, true, DONE, [sent, 'common:status.completed', ['status', undefined], 'done']],
  ['is refused by the platform', PROOF, true, REFUSED, [sent, 5175]],
  ['is not sent without a connection', PROOF, false, DONE, ['common:error.networkError']],
  ['was not confirmed', { resultDesc: '您已取消认证' }, true, DONE, ['您已取消认证']],
  ['was not confirmed, who knows why', {}, true, DONE, ['nnia.authFail']],
  ['cannot be asked for', new Error(), true, DONE, ['nnia.authFail']],
])('an identity that %s', async (_, result, online, answer, course) => {
  [mockResult, mockOnline, mockAnswer] = [result, online, answer];
  mockCourse.length = 0;
  const { result: screen } = renderHook(() => useNNIAuth());
  await act(() =>
    screen.current.handleNetCardAction(
      'bind',
      refusal => void mockCourse.push(refusal?.code ?? 'done'),
    ),
  );
  expect(mockCourse).toEqual(['nnia.binding', ...course, 'end']);
});
