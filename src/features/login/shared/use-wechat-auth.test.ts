import { renderHook } from '@testing-library/react-native';
import type { WechatResponse } from '@/device/types/identity';
import { useWechatAuth } from './use-wechat-auth';

let mockInstalled: boolean;
let mockOnline: boolean;
let mockAuthorise: () => Promise<WechatResponse>;
const mockListeners = new Set<(response: WechatResponse) => void>();
const mockMessages: string[] = [];

jest.mock('@/device/system', () => ({ system: { os: 'android' } }));
jest.mock('@/device/wechat', () => ({
  wechat: {
    isInstalled: async () => mockInstalled,
    authorise: () => mockAuthorise(),
    subscribe: (listener: (response: WechatResponse) => void) => {
      mockListeners.add(listener);
      return () => mockListeners.delete(listener);
    },
  },
}));
jest.mock('./network-identity/wait-for-network', () => ({
  waitForNetworkReady: async () => mockOnline,
}));
jest.mock('@/localisation/i18n', () => ({
  useTranslation: () => ({ t: (key: string) => key }),
}));
jest.mock('@/core/overlays/use-toast', () => ({
  useToast: () => ({ ToastFail: (text: string) => mockMessages.push(text) }),
}));
jest.mock('@/core/overlays/alert', () => ({
  MyAlert: { alert: (_: string, text: string) => mockMessages.push(text) },
}));

beforeEach(() => {
  mockInstalled = true;
  mockOnline = true;
  mockMessages.length = 0;
});

const codes: string[] = [];
const attempt = async (presses = 1) => {
  const { result } = renderHook(() =>
    useWechatAuth(async code => {
      codes.push(code);
      if (code === 'unusable') throw new Error('(500)');
    }),
  );
  await Promise.all(Array.from({ length: presses }, () => result.current.sendAuthRequest()));
  return [...codes.splice(0), ...mockMessages];
};

const authorised = async (code?: string) => ({ errorCode: 0, data: { code } });
const failed = async (text: string) => Promise.reject(new Error(text));

test.each<[string, () => Promise<WechatResponse>, string[]]>([
  ['success', () => authorised('code'), ['code']],
  ['no code', () => authorised(), ['wechat.authFail']],
  ['cancelled by the user', () => failed('(-2) null'), ['wechat.reject']],
  ['refused by the user', () => failed('(-4) null'), ['wechat.reject']],
  ['another error', () => failed('(-5) unsupported'), ['wechat.unauthorized']],
  ['the callback fails', () => authorised('unusable'), ['unusable', 'wechat.unauthorized']],
])('authorisation by WeChat: %s', async (_, authorise, outcome) => {
  mockAuthorise = authorise;
  expect(await attempt()).toEqual(outcome);
  expect(mockListeners.size).toBe(0);
});

test('a double press uses only one of the two codes', async () => {
  mockAuthorise = () => authorised('code');
  expect(await attempt(2)).toEqual(['code']);
});

test('a refusal that only arrives as an event ends the attempt', async () => {
  mockAuthorise = () => {
    setTimeout(() => mockListeners.forEach(listener => listener({ errorCode: -2 })));
    return new Promise(() => {});
  };
  expect(await attempt()).toEqual(['wechat.reject']);
});

test('no code is used without WeChat or a connection', async () => {
  mockAuthorise = () => authorised('code');
  mockOnline = false;
  expect(await attempt()).toEqual(['common:error.networkError']);
  mockMessages.length = 0;
  mockInstalled = false;
  expect(await attempt()).toEqual(['login:wechat.uninstall']);
});
