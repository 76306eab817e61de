import { act, renderHook } from '@testing-library/react-native';
import { MyAlert } from '@/core/overlays/alert';
import { store } from '@/device/store';
import { buy, report } from './purchases';
import { useIAP } from './use-iap';

jest.mock('@/device/storage', () => ({ keyValueStorage: {} }));
jest.mock('@/device/store', () => ({ store: { subscribe: jest.fn(() => () => {}) } }));
jest.mock('@/core/overlays/use-toast', () => ({
  useToast: () => ({ showLoading: () => {}, hideLoading: () => {} }),
}));
jest.mock('@/core/navigation/use-screen-focus', () => ({ useScreenFocus: () => true }));
jest.mock('./products', () => ({ getProducts: async () => [] }));
jest.mock('./purchases', () => ({
  buy: jest.fn(async () => 'opened'),
  report: jest.fn(),
  recover: async () => ({ recovered: [], isWaiting: false }),
}));

const PAID = { id: '1', productId: 'com.brellonix.app.qel_6', date: 1, raw: null };

test.each([
  ['was refused', { reason: 'busy' }, '订单更新失败：busy'],
  ['belongs to another account', { isOthers: true }, '您有未完成的订单正在处理中，请稍后再试'],
])(
  'a transaction that %s shows one message, even if repeated, and frees the button',
  async (_, failure, message) => {
    const alert = jest
      .spyOn(MyAlert, 'alert')
      .mockClear()
      .mockImplementation(() => {});
    jest.mocked(buy).mockClear();
    let answer = () => {};
    jest
      .mocked(report)
      .mockReturnValue(
        new Promise(resolve => (answer = () => resolve({ done: false, ...failure }))),
      );
    const callbacks = {
      onPurchaseSuccess: jest.fn(),
      onPurchaseError: jest.fn(),
      onPurchasePending: jest.fn(),
    };
    const { result } = renderHook(() => useIAP(callbacks));
    const [deliver] = jest.mocked(store.subscribe).mock.lastCall!;

    await act(() => result.current.requestPurchase(PAID.productId));
    await act(async () => {
      deliver(PAID);
      deliver(PAID);
      answer();
    });
    expect(alert.mock.calls.map(([, text]) => text)).toEqual([message]);
    expect(result.current.purchasing).toBe(false);
    await act(() => result.current.requestPurchase(PAID.productId));
    expect(buy).toHaveBeenCalledTimes(2);
  },
);
