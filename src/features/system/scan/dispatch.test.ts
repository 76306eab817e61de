import { MyAlert } from '@/core/overlays/alert';
import { userRegistration } from '@/features/game/api';
import { dispatchScanResult } from './dispatch';
import { signInOnlyChain, type ScanHandler } from './handlers';
import { parseQueryOnce } from './scan-context';

jest.mock('@/core/overlays/alert', () => ({ MyAlert: { alert: jest.fn() } }));
jest.mock('@/features/game/api', () => ({ userRegistration: jest.fn() }));

const LINK = 'https://pay.varnel.example/order';
const SIGN_IN = 'https://varnel.example/admin/app/user/registration';
const LOGIN = '/system/auth/validateUser';

/** Screen with its parameters, or the message of the dialog, that a code opens. */
const scan = async (text: string, chain?: readonly ScanHandler[]) => {
  const replace = jest.fn();
  const rescan = jest.fn();
  const t = ((key: string) => key) as never;
  jest.mocked(MyAlert.alert).mockClear();
  dispatchScanResult(text, { t, rescan, navigation: { replace, goBack: jest.fn() } }, chain);
  await Promise.resolve();
  return replace.mock.calls[0] ?? jest.mocked(MyAlert.alert).mock.calls[0]?.[1];
};

const INVALID = 'system:scanCode.invalidQRCode';
const UNSUPPORTED = 'system:scanCode.unsupportedScheme';
const WEB = 'scanCode.openLinkMessage';

test.each([
  [' varnel://compute-card/activate/ ', ['ComputeCardActivation']],
  ['varnel://compute-card/activate//', UNSUPPORTED],
  ['varnel://compute-card/activate?x=1', UNSUPPORTED],
  ['VARNEL://compute-card/activate', UNSUPPORTED],
  ['?transactionNo=T1&varnelOrderNo=V1', ['Payment', { transactionNo: 'T1', varnelOrderNo: 'V1' }]],
  [
    `${LINK}?transactionNo=T1&varnelOrderNo=V1&varnelOrderNo=V2`,
    ['Payment', { transactionNo: 'T1', varnelOrderNo: 'V2' }],
  ],
  [`${LINK}?transactionNo=T1`, WEB],
  [`${LOGIN}?code=a%2526b`, ['ConfirmLogin', { qrCode: 'a&b' }]],
  [`${SIGN_IN}?activityId=`, WEB],
  ['http://192.168.1.1/admin', INVALID],
  ['http://localhost:9999/x', INVALID],
  ['javascript:alert(1)', UNSUPPORTED],
  ['file:///etc/hosts', UNSUPPORTED],
  ['tel:10086', UNSUPPORTED],
  ['hello', INVALID],
  ['%E0%A4%A', INVALID],
  [`https://varnel.example/${'x'.repeat(4000)}`, WEB],
  ['x'.repeat(4000), INVALID],
])('code %p opens %p', async (text, expected) => {
  expect(await scan(text)).toEqual(expected);
});

test('the check-in scanner refuses all other codes', async () => {
  for (const text of [LINK, `${LOGIN}?code=1`, '?transactionNo=T1&varnelOrderNo=V1']) {
    expect(await scan(text, signInOnlyChain)).toBe(INVALID);
  }
});

test('double-encoded values are decoded', () => {
  expect(Object.fromEntries(parseQueryOnce('?a=%2541&b=100%25&c=1+2&c=%2B'))).toEqual({
    a: 'A',
    b: '100%',
    c: '+',
  });
  expect(parseQueryOnce('https://').size).toBe(0);
});

test.each([LINK, 'tel:10086', 'hello'])(
  'scanning continues after the dialog about %p, however it is closed',
  async text => {
    const t = ((key: string) => key) as never;
    for (const way of ['first button', 'no button']) {
      const rescan = jest.fn();
      jest.mocked(MyAlert.alert).mockClear();
      dispatchScanResult(text, {
        t,
        rescan,
        navigation: { replace: jest.fn(), goBack: jest.fn() },
      });
      const [, , buttons, dismiss] = jest.mocked(MyAlert.alert).mock.calls[0] ?? [];
      const button = Array.isArray(buttons) ? buttons[0] : undefined;
      const isOpen = () => true;
      if (way === 'no button') dismiss?.();
      else (button?.onPress ?? button?.onPressAfterClose)?.(isOpen, isOpen);
      await new Promise(resolve => setTimeout(resolve, 0));
      expect(rescan).toHaveBeenCalledTimes(1);
    }
  },
);

test('scanning continues after an unexpected error', async () => {
  jest.mocked(userRegistration).mockRejectedValue(new Error('broken'));
  const rescan = jest.fn();
  dispatchScanResult(`${SIGN_IN}?activityId=7`, {
    t: ((key: string) => key) as never,
    rescan,
    navigation: { replace: jest.fn(), goBack: jest.fn() },
  });
  await new Promise(resolve => setTimeout(resolve, 0));
  expect(rescan).toHaveBeenCalledTimes(1);
});
