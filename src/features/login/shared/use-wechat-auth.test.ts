import { renderHook } from '@testing-library/react-native';
import type { WechatResponse } from '@/device/types';
import { useWechatAuth } from './use-wechat-auth';

let mockInstalled: boolean;
let mockOnline: boolean;
let mockAuthorise: () => Promise<WechatResponse>;
const mockListeners = new Set<(response: WechatResponse) => void>();
const mockSaid: string[] = [];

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
  useToast: () => ({ ToastFail: (text: string) => mockSaid.push(text) }),
}));
jest.mock('@/core/overlays/alert', () => ({
  MyAlert: { alert: (_: string, text: string) => mockSaid.push(text) },
}));

beforeEach(() => {
  mockInstalled = true;
  mockOnline = true;
  mockSaid.length = 0;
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
  return [...codes.splice(0), ...mockSaid];
};

const answered = async (code?: string) => ({ errorCode: 0, data: { code } });
const failed = async (text: string) => Promise.reject(new Error(text));

test.each<[string, () => Promise<WechatResponse>, string[]]>([
  ['a code', () => answered('code'), ['code']],
  ['no code', () => answered(), ['wechat.authFail']],
  ['a user who cancels', () => failed('(-2) null'), ['wechat.reject']],
  ['a user who refuses', () => failed('(-4) null'), ['wechat.reject']],
  ['another failure', () => failed('(-5) unsupported'), ['wechat.unauthorized']],
  ['a code that nobody can use', () => answered('unusable'), ['unusable', 'wechat.unauthorized']],
])('%s', async (_, authorise, outcome) => {
  mockAuthorise = authorise;
  expect(await attempt()).toEqual(outcome);
  expect(mockListeners.size).toBe(0);
});

test('of the two answers to a double press one is used', async () => {
  mockAuthorise = () => answered('code');
  expect(await attempt(2)).toEqual(['code']);
});

test('a refusal that WeChat only tells by the way ends the attempt', async () => {
  mockAuthorise = () => {
    setTimeout(() => mockListeners.forEach(tell => tell({ errorCode: -2 })));
    return new Promise(() => {});
  };
  expect(await attempt()).toEqual(['wechat.reject']);
});

test('without WeChat or a connection no code is used', async () => {
  mockAuthorise = () => answered('code');
  mockOnline = false;
  expect(await attempt()).toEqual(['common:error.networkError']);
  mockSaid.length = 0;
  mockInstalled = false;
  expect(await attempt()).toEqual(['login:wechat.uninstall']);
});
