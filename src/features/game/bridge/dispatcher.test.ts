import axios, { AxiosError, type InternalAxiosRequestConfig } from 'axios';
import { MyAlert } from '@/core/overlays/alert';
import { StepUps } from '@/core/overlays/step-ups';
import { Toast } from '@/core/overlays/toast';
import { Totp } from '@/core/overlays/totp';
import { useUserInfo } from '@/core/stores/session';
import { Payment } from '@/features/wallet/shared/payment';
import { initI18n } from '@/localisation/i18n';
import { ACTION_CASES } from './action-cases';
import type { Game } from './game';
import { createTransport } from './transport';

jest.mock('@/device/storage', () => ({
  keyValueStorage: { getItem: () => null, setItem: () => {} },
}));
jest.mock('@/device/secure-storage', () => ({
  secureStorage: { getItem: () => null, setItem: () => {}, removeItem: () => {} },
}));
jest.mock('@/core/environments', () => ({
  APP_ENV: 'prod',
  BASE_URL: 'https://platform.test',
  PLR_BASE_URL: 'https://games.test/api',
}));
jest.mock('@/core/settings', () => ({
  settings: {
    ...jest.requireActual('../../../../settings.json'),
    game: { apiKey: 'own key', apiSecret: 'own secret' },
  },
}));
jest.mock('@/core/services/push', () => ({ JPushService: {} }));
jest.mock('@/device/permissions', () => ({ permissions: {} }));
jest.mock('@/device/capture', () => ({ releasePicture: async () => {} }));
jest.mock('@/device/camera-roll', () => ({ savePicture: async () => {} }));
jest.mock('@/device/vibration', () => ({ vibrate: () => {} }));
jest.mock('./page-scripts', () => ({
  sendScript: (_service: string, _method: string, text: string) => text,
}));
const mockLogged: string[] = [];
jest.mock('@/core/log', () => {
  const { maskSecrets } = jest.requireActual('@/core/log');
  const log = (title: string, details: unknown) =>
    mockLogged.push(`${title} ${JSON.stringify(maskSecrets(details))}`);
  return { maskSecrets, log };
});
const mockBiometrics = { kind: 'FaceID', passes: true, meanwhile: () => {} };
jest.mock('@/device/biometrics', () => ({
  biometrics: {
    kind: async () => {
      if (mockBiometrics.kind === 'broken') throw new Error('The sensor does not answer.');
      return mockBiometrics.kind;
    },
    verify: async () => {
      mockBiometrics.meanwhile();
      return mockBiometrics.passes;
    },
  },
}));

type Answer = { status?: number; code?: number; msg?: string; data?: unknown };
let answer: Answer = {};
const sent: string[] = [];
let headers: Record<string, unknown> = {};

const GAME_SERVER = 'https://games.test/api';

/** One-line summary of a request: "POST /admin/x {"body":1}", or "POST plr/x" for the game server. */
const nameRequest = ({ method, url = '', baseURL, params, data }: InternalAxiosRequestConfig) => {
  const address = (baseURL === GAME_SERVER ? GAME_SERVER : '') + url;
  const given = data ?? (params && JSON.stringify(params));
  return [method?.toUpperCase(), address.replace(GAME_SERVER, 'plr'), given]
    .filter(Boolean)
    .join(' ');
};

axios.defaults.adapter = async config => {
  sent.push(nameRequest(config));
  headers = { ...config.headers };
  const { status = 200, ...body } = { code: 200, msg: '', ...answer };
  const data = config.responseType === 'text' ? JSON.stringify(body) : body;
  const response = { data, status, statusText: '', headers: {}, config };
  if (!config.validateStatus?.(status))
    throw new AxiosError('refused', undefined, config, undefined, response);
  return response;
};

// both copy the adapter when they are loaded, so they are required after it is replaced
const { handleUnityMessage } = require('./dispatcher') as typeof import('./dispatcher');
const { ACTIONS, isSecretAction } = require('./actions') as typeof import('./actions');

const replies: string[] = [];
const transport = createTransport(text => {
  const { action, message, ...rest } = JSON.parse(text);
  replies.push([action, message, ...Object.values(rest)].join(' '));
}, isSecretAction);
let isOpen = true;
const game: Game = {
  ...transport,
  isOpen: () => isOpen,
  address: 'https://g/pellorun_gzip/',
  captureScreenshot: async () => '',
  onScreenshotOverlayChange: async () => {},
  leave: () => {},
};

/** Sends a message from the page and collects the resulting requests and replies. */
const sendAction = async (action: unknown, message?: unknown) => {
  sent.length = 0;
  replies.length = 0;
  const isText = typeof message === 'string' || message === undefined;
  handleUnityMessage(action, isText ? message : JSON.stringify(message), game);
  await new Promise(resolve => setTimeout(resolve, 5));
  return { sent: [...sent], replies: [...replies] };
};

beforeAll(async () => {
  await initI18n('zh');
  Toast.register({ show: () => 0, remove: () => {} });
});
beforeEach(() => {
  isOpen = true;
  answer = { data: { x: 1 } };
  useUserInfo.setState({ token: 'own token', user: { id: '7', avatar: 'a.png' } as never });
});

test.each(ACTION_CASES)('action %i with %j', async (action, message, request, reply) => {
  expect(await sendAction(action, message)).toEqual({
    sent: [request],
    replies: [`${action} ${reply}`],
  });
});

test.each([
  ['missing data', 110, { data: null }, ['110 null']],
  ['a missing list', 114, { data: null }, ['114 []']],
  ['a missing record', 115, { data: false }, ['115 {}']],
  ['an empty text', 110, { data: '' }, ['110 ']],
  ['a missing status', 109, {}, ['109 {}']],
  ['a negative status', 109, { data: false }, ['109 {"status":false}']],
  ['records', 123, { data: { records: [1] } }, ['123 {"records":[1]}']],
  ['an audit status', 134, { data: { status: 2 } }, ['134 {"status":2}']],
  ['no reply without the required data', 106, { data: null }, []],
  ['a server error', 109, { code: 500, msg: 'Not now' }, ['109 error:Not now']],
  ['an error of the game server', 149, { code: 500, msg: 'Not now' }, ['149 error:Not now']],
  ['a gateway error', 149, { status: 502, msg: 'Bad gateway' }, ['149 error:接口异常']],
])('the page receives %s', async (_, action, given, expected) => {
  answer = given;
  expect((await sendAction(action, '{}')).replies).toEqual(expected);
});

test.each([
  ['an action number as a string', '110', '{}'],
  ['a number before the first action', 101, '{}'],
  ['a number after the last one', 183, '{}'],
  ['an action without a handler', 105, '{}'],
  ['the name of an inherited property', 'constructor', '{}'],
  ['a message that is not JSON', 110, 'x'],
  ['a purchase that is not JSON', 113, 'x'],
  ['a payment that is not JSON', 174, 'x'],
  ['a task with fields that are not JSON', 103, { taskEvent: { taskEvent: 'run', param: 'x' } }],
])('%s is ignored', async (_, action, message) => {
  expect(await sendAction(action, message)).toEqual({ sent: [], replies: [] });
});

test('a path parameter that would change the endpoint is refused', async () => {
  for (const [action, message] of [
    [112, { propId: '..' }],
    [115, ''],
    [152, { project_id: '7', share_id: '.' }],
  ] as const) {
    expect(await sendAction(action, message)).toEqual({
      sent: [],
      replies: [`${action} error:接口异常`],
    });
  }
});

test('the page can set some headers, but not the login', async () => {
  await sendAction(119, {});
  expect(headers).toMatchObject({ apiKey: 'own key', apiSecret: 'own secret' });
  await sendAction(119, { apiKey: 'k', apiSecret: 'not read' });
  expect(headers).toMatchObject({ apiKey: 'k', apiSecret: 'own secret' });
  await sendAction(128, { token: 't' });
  expect(headers).toMatchObject({ 'X-Session-Token': 't', Authorization: 'Bearer own token' });
  await sendAction(149, { apiKey: 'k', xUserId: 8, Authorization: 'Bearer x', 'X-Platform': 'x' });
  expect(headers).toMatchObject({
    apiKey: 'k',
    'x-user-id': '8',
    Authorization: 'Bearer own token',
    'X-Platform': 'varnel',
  });
  expect(headers).not.toHaveProperty('apiSecret');
});

test('secrets in messages and replies are not logged', async () => {
  const secrets = [
    'password',
    'payPassword',
    'totpCode',
    'token',
    'apiKey',
    'apiSecret',
    'secretKey',
  ];
  const message = Object.fromEntries(secrets.map(name => [name, 'hush']));
  mockLogged.length = 0;
  for (const action of Object.keys(ACTIONS).map(Number).filter(isSecretAction)) {
    // action 133 returns the session token as a plain string
    answer = { data: action === 133 ? 'hush' : { token: 'hush', apiSecret: 'hush' } };
    await sendAction(action, action === 118 ? 'hush' : { ...message, url: '/x', headers: message });
  }
  await sendAction(132, { ...message, apiSecret: 'hush' });
  const log = [...mockLogged, JSON.stringify(transport.entries)].join('\n');
  expect(log).toContain('113 游戏请求购买道具');
  expect(log.split('\n').filter(line => line.includes('hush'))).toEqual([]);
});

describe('the pass-through', () => {
  test.each([
    ['get', { url: '/a?b=1', params: { c: 2, d: null } }, 'GET plr/a?b=1&c=2'],
    ['GET', { url: '/a', params: { d: null } }, 'GET plr/a'],
    [undefined, { url: '/a', params: { c: 2 } }, 'POST plr/a {"c":2}'],
    ['put', { url: '/a', params: { c: 2 }, body: { e: 3 } }, 'PUT plr/a {"e":3}'],
  ])('sends %s %j', async (method, request, expected) => {
    const headersOfPage = {
      authorization: 'Bearer x',
      'X-Own': '1',
      'Content-Type': 'application/x-www-form-urlencoded',
    };
    const outcome = await sendAction(175, {
      ...request,
      method,
      requestId: 'r',
      headers: headersOfPage,
    });
    expect(outcome.sent).toEqual([expected]);
    expect(headers).toHaveProperty('X-Own', '1');
    const logins = Object.entries(headers).filter(([name]) => /^authorization$/i.test(name));
    expect(logins.map(([, login]) => login)).toEqual(['Bearer own token']);
  });

  test.each([
    ['responses of any status', { url: '/a' }, { status: 500 }, /^175 \{"code".+\} r$/],
    ['an error for URLs outside the game server', { url: '/../a' }, {}, /^175 error: .+ r$/],
    ['an error for an invalid method', { url: '/a', method: 5 }, {}, /^175 error: .+ r$/],
  ])('replies with %s', async (_, request, given, reply) => {
    answer = given;
    expect((await sendAction(175, { ...request, requestId: 'r' })).replies).toEqual([
      expect.stringMatching(reply),
    ]);
  });
});

describe('purchases', () => {
  const BUY = { propId: '5', projectId: '7', password: '1', totpCode: '', quantity: 9 };
  const BOUGHT =
    'POST /admin/game/item/purchase {"currency":"QEL","itemId":"5","projectId":"7","payPassword":"1","quantity":1}';

  test.each([
    ['passes', 'FaceID', true, [BOUGHT], '113 sn:9'],
    ['fails or is locked', 'FaceID', false, [], '113 error:识别验证失败'],
    ['throws an error', 'broken', true, [], '113 error:识别验证失败'],
    ['is not available', 'none', false, [BOUGHT], '113 sn:9'],
  ])('biometric verification %s', async (_, kind, passes, requests, reply) => {
    Object.assign(mockBiometrics, { kind, passes });
    answer = { data: { purchaseId: 9 } };
    expect(await sendAction(113, BUY)).toEqual({ sent: requests, replies: [reply] });
  });

  test.each([113, 132])('%i buys nothing once the user has left the game', async action => {
    const leave = () => {
      isOpen = false;
    };
    Object.assign(mockBiometrics, { kind: 'FaceID', passes: true, meanwhile: leave });
    const replies = [`${action} error:识别验证失败`];
    expect(await sendAction(action, BUY)).toEqual({ sent: [], replies });
    mockBiometrics.meanwhile = () => {};
  });

  test.each([
    [113, BUY],
    [132, BUY],
    [137, { projectId: '7', payAmount: 1 }],
  ])('%i is not resent with a new code if it may have arrived', async (action, message) => {
    const steps = new StepUps();
    Totp.register(steps);
    Object.assign(mockBiometrics, { kind: 'none' });
    answer = { code: 3500 };
    await sendAction(action, message);
    answer = { code: undefined, status: 504 };
    await steps.confirm('123456');
    await new Promise(resolve => setTimeout(resolve, 5));
    expect(steps.current().visible).toBe(false);
    expect(replies).toEqual([expect.stringContaining(`${action} error:`)]);
  });

  test.each([
    [113, { data: { status: 2, itemId: 5 } }, ['113 {"propId":5,"itemNo":"","availableAmount":0}']],
    [132, { data: { status: 2, itemNo: 'N' } }, ['132 {"propId":0,"itemNo":"N"}']],
    [132, { data: { status: 3 } }, ['132 error:购买失败']],
    [113, { data: { status: 1 } }, []],
    [113, { code: 500 }, []],
  ])('outcome of an earlier purchase: %i with %j', async (action, given, expected) => {
    answer = given;
    expect((await sendAction(action, { sn: '9' })).replies).toEqual(expected);
  });

  test.each([
    [113, { data: {} }, ['113 error:接口异常']],
    [113, { code: 500, msg: 'Sold out' }, ['113 error:Sold out']],
    [132, { data: {} }, ['132 sn:']],
    [132, { data: null }, []],
    [132, { code: 500, msg: 'Sold out' }, ['132 error:Sold out']],
  ])('failed or incomplete purchase: %i with %j', async (action, given, expected) => {
    Object.assign(mockBiometrics, { kind: 'none' });
    answer = given;
    expect((await sendAction(action, { itemId: 6 })).replies).toEqual(expected);
  });
});

test.each([
  [179, 'vibrate', '{"type":"vibrate","status":"1"}'],
  [179, { type: ' Vibrate ' }, '{"type":"vibrate","status":"1"}'],
  [179, { type: 'camera' }, '{"type":"camera","status":"0"}'],
  [179, '5', '{"type":"5","status":"0"}'],
  [181, { requestId: ' ' }, 'error:InvalidRequest '],
  [181, 'x', 'error:InvalidRequest '],
  [182, {}, '{"status":false}'],
])('device action %i with %j', async (action, message, reply) => {
  expect((await sendAction(action, message)).replies).toEqual([`${action} ${reply}`]);
});

test('a covered game shows no dialogs', async () => {
  const shown = jest.fn();
  MyAlert.register({ show: shown, hide: () => {} });
  Payment.register({ show: shown, hide: () => {} });
  isOpen = false;
  const replies = [];
  for (const [action, message] of [
    [108, undefined],
    [174, { transactionNo: 'T', varnelOrderNo: 'V' }],
    [181, { requestId: 'r' }],
    [182, { url: 'https://varnel.example' }],
  ] as const) {
    replies.push(...(await sendAction(action, message)).replies);
  }
  expect(shown).not.toHaveBeenCalled();
  expect(replies).toEqual([
    '174 error:用户取消支付',
    '181 error:CaptureFailed r',
    '182 {"status":false}',
  ]);
});

test('the page can read the user, the language and the environment', async () => {
  const documents = {
    idCardNumber: '3',
    bankAccountNumber: '6',
    userCertificateAttachmentVOList: [],
  };
  useUserInfo.setState({ user: { id: '7', avatar: 'a.png', ...documents } as never });
  expect((await sendAction(171)).replies).toEqual([
    '171 {"language":"zh-CN","languageName":"简体中文"}',
  ]);
  expect((await sendAction(129)).replies).toEqual(['129 Prod']);
  answer = { data: { lockedProofOfWork: 3 } };
  expect((await sendAction(102)).replies).toEqual([
    '102 {"id":"7","avatar":"","lockedProofOfWork":3,"userAssets":{"lockedProofOfWork":3}}',
  ]);
  answer = { code: 500 };
  expect((await sendAction(102)).replies).toEqual([]);
});
