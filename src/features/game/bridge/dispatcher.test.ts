import axios, { AxiosError, type InternalAxiosRequestConfig } from 'axios';
import { MyAlert, type AlertContent } from '@/core/overlays/alert';
import { StepUps } from '@/core/overlays/step-ups';
import { Toast } from '@/core/overlays/toast';
import { Totp } from '@/core/overlays/totp';
import { forgetAttemptsOf } from '@/core/stores/attempts';
import { useUserInfo } from '@/core/stores/session';
import { Payment } from '@/features/wallet/shared/payment';
import { initI18n } from '@/localisation/i18n';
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
  // otherwise, the user would be asked before the next purchase
  forgetAttemptsOf('7');
});

const STATUS = '{"status":{"x":1}}';
const DATA = '{"x":1}';
const ENVELOPE = '{"code":200,"msg":"","data":{"x":1}}';
const RECORDS = '{"records":[]}';

const TASKS = '/projects/7/versions/v';
const TASK = { project_id: '7', version_id: 'v', task_id: 't' };
const NEW_TASK = { project_id: '7', version_id: 'v', task_template_id: 't', pair: 'p' };
const TASK_BODY = '{"task_template_id":"t","pair":"p"}';

/** Expected request and reply for each action. `more` is an unknown field, which most actions drop. */
const ACTION_CASES: readonly [action: number, message: unknown, request: string, reply: string][] =
  [
    [
      103,
      { id: '5', taskEvent: { taskEvent: 'run', param: '{"vurl_id":"6","y":2}' } },
      `POST /admin/data/processing/event/definition/trigger/instance {"eventDefinitionCode":"run","additionalData":"{\\"data\\":{\\"vurl_id\\":\\"6\\",\\"y\\":2}}"}`,
      '{"taskevent":"run","data":{"x":1}}',
    ],
    [
      104,
      { id: '5', taskEvent: { taskEvent: 'runs' } },
      'POST /admin/data/generic/query/game {"tableName":"runs","selectColumns":["*"],"conditions":{"task_id":"5"},"orderBy":{},"current":1,"size":1000}',
      '{"taskevent":"runs","data":"{\\"records\\":[]}"}',
    ],
    [
      106,
      { keyContentSearch: 'AAPL', index: 2, num: 20 },
      'POST /admin/data/generic/query/game {"tableName":"us_stocks_symbols","selectColumns":["symbol","market_capitalization","name"],"conditions":{"symbol":"AAPL"},"orderBy":{},"current":2,"size":20}',
      '{}',
    ],
    [
      107,
      { name: 'A', description: 'B', volume: 3, total: 4 },
      'POST /admin/system/project/save {"name":"A","intro":"B","total":4,"description":"B","volume":3}',
      DATA,
    ],
    [109, { a: 1 }, 'POST /admin/game/pello-run-archive/save {"a":1}', STATUS],
    [110, {}, 'GET /admin/game/pello-run-archive/getPellorunTrainingArchive', DATA],
    [
      111,
      { rootProjectId: '7', index: 2, num: 20 },
      'POST /admin/game/item/page {"projectId":"7","current":2,"size":20}',
      DATA,
    ],
    [112, { propId: 'a/b' }, 'GET /admin/game/item/detail/a%2Fb', DATA],
    [
      114,
      { k: 1, current: 0, index: 3 },
      'POST /admin/game/wiki/page {"k":1,"current":3,"index":3}',
      DATA,
    ],
    [115, '12', 'GET /admin/game/wiki/detail/12', DATA],
    [117, undefined, 'POST /admin/system/user/pay-password/status', STATUS],
    [118, '123456', 'POST /admin/system/user/pay-password/save {"payPassword":"123456"}', STATUS],
    [119, {}, 'GET /admin/game/project/info', ENVELOPE],
    [
      120,
      { projectId: '7', sessionId: '8', more: 1 },
      'POST /admin/game/session/settle {"projectId":"7","sessionId":"8"}',
      STATUS,
    ],
    [121, '8', 'GET /admin/game/session/settle/8', DATA],
    [122, undefined, 'GET /admin/game/item/password-free-check', STATUS],
    [123, '8', 'GET /admin/game/session/unfinished/8', RECORDS],
    [125, '8', 'POST /admin/game/session/join {"sessionId":"8"}', STATUS],
    [
      126,
      { projectId: '7', sessionId: '8', settlementResult: [1], more: 1 },
      'POST /admin/game/session/data/save {"projectId":"7","sessionId":"8","settlementResult":[1]}',
      STATUS,
    ],
    [127, undefined, 'POST /admin/system/auth/totp/status {"userId":"7"}', STATUS],
    [
      128,
      { sessionId: '8', assets: [1], token: 'session token' },
      'POST /admin/game/session/asset/allocate {"sessionId":"8","assets":[1]}',
      STATUS,
    ],
    [130, { sessionId: '8' }, 'POST /admin/game/session/expire {"sessionId":"8"}', STATUS],
    [
      131,
      { projectId: '7', index: 1, size: 5 },
      'POST /admin/game/session/settle/page {"projectId":"7","current":1,"size":5}',
      DATA,
    ],
    [
      133,
      { sessionId: '8', payPassword: '1', totpCode: '2' },
      'POST /admin/game/session/valid/pwd {"sessionId":"8","payPassword":"1","totpCode":"2"}',
      DATA,
    ],
    [
      134,
      { projectId: '7', md: 1, r_duration: 2, more: 1 },
      'POST /admin/tradeVurl/addTradeVurl {"projectId":"7","md":1,"r_duration":2}',
      '{"status":0}',
    ],
    [135, { sessionId: '8' }, 'GET /admin/game/session/selected/metrics/8', DATA],
    [136, { a: 1 }, 'POST /admin/tradeVurl/queryTradeVurlPage {"a":1}', DATA],
    [
      137,
      { projectId: '7', amount: 1, more: 1 },
      'POST /admin/system/project/share/apply {"projectId":"7","amount":1}',
      ENVELOPE,
    ],
    [
      138,
      { current: 1, size: 9, status: 0 },
      'POST /admin/system/project/share/pagePowTransfer {"current":1,"size":9,"status":0}',
      ENVELOPE,
    ],
    [
      139,
      { current: 1, size: 9 },
      'POST /admin/system/message/page {"current":1,"size":9,"messageTypeList":[]}',
      ENVELOPE,
    ],
    [140, { id: '5' }, 'GET /admin/system/message/detail/5', ENVELOPE],
    [141, undefined, 'GET /admin/system/message/getUnreadCount', ENVELOPE],
    [142, {}, 'POST /admin/system/message/delete {"messageIdList":[]}', ENVELOPE],
    [143, {}, 'POST /admin/system/user/allocate/exact {"userNameOrId":""}', ENVELOPE],
    [
      144,
      { id: '5', status: 1, payPassword: '1' },
      'POST /admin/system/project/share/confirm/v2 {"id":"5","status":1,"payPassword":"1"}',
      ENVELOPE,
    ],
    [
      145,
      { projectId: '7', current: 1 },
      'POST /admin/system/project/share/pageQelTransfer {"current":1,"projectId":"7"}',
      ENVELOPE,
    ],
    [
      146,
      { businessId: '5', taxId: 'T', more: 1 },
      'POST /admin/invoice/record/apply {"businessId":"5","taxId":"T"}',
      ENVELOPE,
    ],
    [147, { itemId: '5' }, 'GET /admin/game/item/subscription/5', ENVELOPE],
    [
      148,
      { name: 'A', original_pow: 1, more: 1 },
      'POST plr/projects {"name":"A","original_pow":1}',
      ENVELOPE,
    ],
    [149, {}, 'GET plr/projects', ENVELOPE],
    [
      150,
      { project_id: '7', to_user_id: '8', order_id: '9' },
      'POST plr/projects/7/shares {"to_user_id":"8","order_id":"9"}',
      ENVELOPE,
    ],
    [151, { project_id: '7' }, 'GET plr/projects/7/shares', ENVELOPE],
    [152, { project_id: '7', share_id: 's' }, 'GET plr/projects/7/shares/s', ENVELOPE],
    [
      153,
      { project_id: '7', share_id: 's', role_type: 2 },
      'PUT plr/projects/7/shares/s {"role_type":2}',
      ENVELOPE,
    ],
    [154, { project_id: '7' }, 'GET plr/projects/7/versions', ENVELOPE],
    [
      155,
      { project_id: '7', version_id: 'v', params: {} },
      'POST plr/projects/7/versions {"version_id":"v","params":{}}',
      ENVELOPE,
    ],
    [156, {}, 'GET plr/subscriptions', ENVELOPE],
    [
      157,
      { subscription_type: 1, project_id: '7', config: {} },
      'POST plr/subscriptions {"subscription_type":1,"project_id":"7","config":{}}',
      ENVELOPE,
    ],
    [158, { subscription_id: 'a?b' }, 'GET plr/subscriptions/a%3Fb', ENVELOPE],
    [159, { subscription_id: '5', status: 0 }, 'PATCH plr/subscriptions/5 {"status":0}', ENVELOPE],
    [160, { subscription_id: '5' }, 'DELETE plr/subscriptions/5', ENVELOPE],
    [161, { size: 5 }, 'GET plr/history-stocks {"size":5}', ENVELOPE],
    [162, NEW_TASK, `POST plr${TASKS}/cointegration/tasks ${TASK_BODY}`, ENVELOPE],
    [163, TASK, `GET plr${TASKS}/cointegration/tasks/t`, ENVELOPE],
    [164, NEW_TASK, `POST plr${TASKS}/path-finding/tasks ${TASK_BODY}`, ENVELOPE],
    [165, TASK, `GET plr${TASKS}/path-finding/tasks/t`, ENVELOPE],
    [167, TASK, `GET plr${TASKS}/backtest/tasks/t`, ENVELOPE],
    [
      166,
      { project_id: '7', version_id: 'v', task_template_id: 't', params: {}, pair: 'p' },
      'POST plr/projects/7/versions/v/backtest/tasks {"task_template_id":"t","params":{}}',
      ENVELOPE,
    ],
    [
      168,
      { project_id: '7', version_id: 'v', backtest_task_id: 't', amount: 1 },
      'POST plr/projects/7/versions/v/backtest/submissions {"backtest_task_id":"t","amount":1}',
      ENVELOPE,
    ],
    [169, undefined, 'GET /admin/system/user/getSystemSecondMills', ENVELOPE],
    [
      170,
      { symbol: 'A', start_time: 1 },
      'GET plr/history-klines/kline {"symbol":"A","start_time":1}',
      ENVELOPE,
    ],
    [172, '7', 'GET /admin/system/onlineSpace/video/getByProjectId/7', ENVELOPE],
    [176, { pid: '7', more: 1 }, 'POST /admin/system/project/sub/save {"pid":"7","more":1}', DATA],
    [177, {}, 'GET /admin/user-assets/list', ENVELOPE],
    [178, { id: '5' }, 'POST /admin/system/message/markAsRead {"id":"5"}', ENVELOPE],
    [180, { projectId: '7' }, 'GET /admin/qel/pool/7/overview', DATA],
  ];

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

  test.each([107, 113, 128, 132, 137, 144, 146, 176])(
    '%i tells the page that an unanswered request may have succeeded',
    async action => {
      Object.assign(mockBiometrics, { kind: 'none' });
      answer = { code: undefined, status: 504 };
      expect((await sendAction(action, { id: '5' })).replies).toEqual([
        expect.stringMatching(new RegExp(`^${action} error:.*可能已经成功`, 's')),
      ]);
    },
  );

  test('the user is asked before a PoW transfer that may have succeeded is sent again', async () => {
    const questions: unknown[] = [];
    const decline = ({ message, buttons }: AlertContent) => {
      questions.push(message);
      buttons?.[0]?.onPressAfterClose?.();
    };
    MyAlert.register({ show: decline, hide: () => {} });
    const offer = { projectId: '1', transferId: '8', amount: 5, payAmount: 60 };
    answer = { code: undefined, status: 504 };
    await sendAction(137, offer);
    answer = {};
    expect(await sendAction(137, offer)).toEqual({
      sent: [],
      replies: ['137 error:本次未提交'],
    });
    expect(questions).toEqual([expect.stringMatching(/8.*5 PoW.*60 QEL/s)]);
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

  test('a purchase is not reported before the new balance is known', async () => {
    const codes = [200, 500];
    answer = {
      data: { status: 2 },
      get code() {
        return codes.shift();
      },
    };
    const { sent, replies } = await sendAction(113, { sn: '9' });
    expect(sent).toContain('GET /admin/user-assets/current/user');
    expect(replies).toEqual([]);
  });

  test.each([
    // without its id, the page would take the purchase for a failed one
    [113, { data: {} }, [expect.stringMatching(/^113 error:.*可能已经成功/s)]],
    [113, { code: 500, msg: 'Sold out' }, ['113 error:Sold out']],
    [132, { data: {} }, [expect.stringMatching(/^132 error:.*可能已经成功/s)]],
    [132, { data: null }, [expect.stringMatching(/^132 error:.*可能已经成功/s)]],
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
