import type { WechatResponse } from './types/identity';
import { wechat } from './wechat';

type Listener = (response: object) => void;

/** Native module, which answers each call with an event. */
jest.mock('expo-native-wechat/build/module', () => {
  const listeners = new Map<string, Set<Listener>>();
  const emit = (event: string, response: object) =>
    listeners.get(event)?.forEach(listener => listener(response));
  const answer =
    (success: boolean) =>
    ({ id }: { id: string }) =>
      void Promise.resolve().then(() => emit('ResponseData', { id, success }));
  const native = {
    __expo_module_name__: 'ExpoNativeWechat',
    addListener: (event: string, listener: Listener) => {
      const known = listeners.get(event) ?? new Set();
      listeners.set(event, known.add(listener));
      return { remove: () => known.delete(listener) };
    },
    emit,
    getConstants: () => ({}),
    registerApp: answer(true),
    isWechatInstalled: answer(false),
    sendAuthRequest: (request: { id: string; state: string }) => {
      native.state = request.state;
      answer(true)(request);
    },
    state: '',
  };
  return { __esModule: true, default: native };
});
const mockNative = () =>
  jest.requireMock<{
    default: { emit(event: string, response: object): void; state: string };
  }>('expo-native-wechat/build/module').default;
jest.mock('./random', () => ({ randomBytes: jest.requireActual('node:crypto').randomBytes }));
jest.mock('expo', () => ({ requireNativeModule: () => mockNative() }));

/** Response of WeChat, which arrives when the user returns to the app. */
const respond = async (response: WechatResponse) => {
  await new Promise(resolve => setTimeout(resolve));
  mockNative().emit('ResponseFromNotification', { type: 'SendAuthResp', ...response });
};

test('reports whether WeChat is installed, and its responses', async () => {
  await expect(wechat.isInstalled()).rejects.toThrow('not registered');
  await wechat.register('app', 'https://varnel.example/openApp/');
  expect(await wechat.isInstalled()).toBe(false);

  const received: unknown[] = [];
  const unsubscribe = wechat.subscribe(({ errorCode }) => received.push(errorCode));
  const agreed = wechat.authorise();
  await respond({ errorCode: 0, data: { code: 'code', state: mockNative().state } });
  expect(await agreed).toMatchObject({ data: { code: 'code' } });

  const forged = expect(wechat.authorise()).rejects.toThrow('does not match');
  await respond({ errorCode: 0, data: { code: 'code', state: mockNative().state.slice(1) } });
  await forged;

  const cancelled = expect(wechat.authorise()).rejects.toThrow('(-2)');
  await respond({ errorCode: -2, errorStr: null });
  await cancelled;
  unsubscribe();
  await respond({ errorCode: -4 });
  expect(received).toEqual([0, 0, -2]);
});
