import { act, renderHook } from '@testing-library/react-native';
import type { ApiResult } from '@/core/request/result';
import type { WAuthResult } from '@/device/types/identity';
import { useNNIAuth } from './use-nnia-auth';

let mockOnline: boolean;
let mockResult: Partial<WAuthResult> | Error;
let mockResponse: ApiResult;
/** Requests, toasts and results, in their order. */
const mockCalls: unknown[] = [];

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
  const request = (name: string) => async (proof?: object) => {
    mockCalls.push([name, proof]);
    return mockResponse;
  };
  return { bindNetCard: request('bind'), netCardCheckBindStatus: request('status') };
});
jest.mock('@/core/request/request', () => ({ request: { showFailure: () => {} } }));
jest.mock('@/core/navigation/use-screen-focus', () => ({ useScreenFocus: () => true }));
jest.mock('@/localisation/i18n', () => ({
  useTranslation: () => ({ t: (key: string) => key }),
}));
jest.mock('@/core/overlays/use-toast', () => {
  const show = (text: string) => void mockCalls.push(text);
  return {
    useToast: () => ({
      ToastSuccess: show,
      ToastFail: show,
      showLoading: show,
      hideLoading: () => show('end'),
    }),
  };
});

const PROOF: Partial<WAuthResult> = { idCardAuthData: 'proof' };
const DONE: ApiResult = [null, true];
const REFUSED: ApiResult = [{ code: 5175, msg: '未认证' }, undefined];
const SENT = ['bind', { bizSeq: '1', idCardAuthData: 'proof' }];

test.each<[string, Partial<WAuthResult> | Error, boolean, ApiResult, unknown[]]>([
  ['success', PROOF, true, DONE, [SENT, 'common:status.completed', ['status', undefined], 'done']],
  ['refused by the server', PROOF, true, REFUSED, [SENT, 5175]],
  ['not sent without a connection', PROOF, false, DONE, ['common:error.networkError']],
  ['cancelled by the user', { resultDesc: '您已取消认证' }, true, DONE, ['您已取消认证']],
  ['no proof and no reason', {}, true, DONE, ['nnia.authFail']],
  ['the service fails', new Error(), true, DONE, ['nnia.authFail']],
])('binding a network identity: %s', async (_, result, online, response, calls) => {
  [mockResult, mockOnline, mockResponse] = [result, online, response];
  mockCalls.length = 0;
  const { result: screen } = renderHook(() => useNNIAuth());
  await act(() =>
    screen.current.handleNetCardAction('bind', error => void mockCalls.push(error?.code ?? 'done')),
  );
  expect(mockCalls).toEqual(['nnia.binding', ...calls, 'end']);
});
