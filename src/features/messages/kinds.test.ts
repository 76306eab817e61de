import { i18n, initI18n } from '@/localisation/i18n';
import { request } from '@/core/request/request';
import type { MessageRecord } from './api';
import { buttonsOf, KINDS, pillOf, type ButtonActions } from './kinds';

jest.mock('@/device/storage', () => ({ keyValueStorage: { getItem: () => null } }));
jest.mock('@/core/stores/session', () => ({ useUserInfo: { subscribe() {} } }));
jest.mock('@/core/request/request', () => ({ request: { post: jest.fn() } }));

/** All statuses in use, and one that is unknown to every type. */
const STATUSES = [0, 1, 2, 3, 4];

const record = (messageType: number, businessStatus: number): MessageRecord => ({
  ...{ id: 'm', title: '', content: '', createTime: '', readStatus: 1 },
  ...{ messageType, businessStatus, businessId: 'b' },
  extraJson: '{"transferId":"t","proposalId":"p"}',
});

/** Request that a button sends, or screen that it opens, as text. */
const effectOf = (
  message: MessageRecord,
  act: (about: MessageRecord, actions: ButtonActions) => unknown,
) => {
  const done: string[] = [];
  const note = (...what: unknown[]) => {
    done.push(what.map(part => (typeof part === 'string' ? part : JSON.stringify(part))).join(' '));
  };
  jest.mocked(request.post).mockImplementation(async (path, body) => note(path, body) as never);
  act(message, {
    push: note,
    navigate: note,
    reply: (about, { send }) => void send(about),
    join: () => note('join'),
    sign: () => note('sign'),
  });
  return done.join();
};

const pillsOf = (type: number) =>
  STATUSES.map(status => {
    const pill = pillOf(type, status);
    return pill && i18n.text(pill.label);
  });

beforeAll(() => initI18n('en'));

const STANDARD = ['Pending', 'Completed', 'Failed', 'Expired'];
const APPROVAL = ['Pending', 'Approved', 'Rejected', 'Expired'];
const VOTE = ['Voting', 'Agreed', 'Rejected', 'Expired'];
const SIMPLE_VOTE = ['Not Voted', 'Voted'];
const SETTING = ['Not Set', 'Set'];

const PILLS: Readonly<Record<number, readonly string[] | undefined>> = {
  1: ['Unconfirmed', 'Confirmed', 'Rejected', 'Expired'],
  2: APPROVAL,
  4: SETTING,
  14: ['Pending', 'Agreed, awaiting institution confirmation', 'Transfer completed', 'Rejected'],
  15: APPROVAL,
  18: ['Pending', 'Completed', 'Failed', 'Dismissed'],
  ...{ 34: VOTE, 35: VOTE, 38: VOTE, 39: VOTE, 49: VOTE },
  42: ['Unconfirmed', 'Agreed', 'Rejected', 'Expired'],
  ...{ 43: SIMPLE_VOTE, 45: SIMPLE_VOTE, 47: SIMPLE_VOTE, 48: SIMPLE_VOTE, 50: SIMPLE_VOTE },
  ...{ 44: SETTING, 46: SETTING, 54: STANDARD, 55: STANDARD },
};

const DEBT_VOTE = [
  '不同意: /qel/pool/debt-repay/vote/cast {"proposalId":"b","voteStatus":3}',
  '同意: /qel/pool/debt-repay/vote/cast {"proposalId":"b","voteStatus":2}',
];
const ROADMAP = ['View Detail: RoadMapDetail {"id":"b"}'];
const STAY = '留在原机构: /migration/user/confirm {"id":"b","status":0}';
const MOVE = '/migration/user/confirm {"id":"b","status":1}';
const OPEN_TRANSFER = 'TransferMsgDetail {"id":"m"}';

/** Labels and effects of the buttons of pending messages, by type. */
const BUTTONS: Readonly<Record<number, readonly string[] | undefined>> = {
  1: [
    'Reject Invite: /system/project/share/confirm {"id":"t","status":7}',
    'Transfer and Join: join',
  ],
  2: [
    'Reject: /system/project/publish/vote {"id":"p","status":3}',
    'Approve: /system/project/publish/vote {"id":"p","status":2}',
  ],
  4: ['Set Transfer Password: PayPassword'],
  // iPhones use in-app purchases
  7: ['Buy: RechargeIAP'],
  14: [
    'Reject Receive: /wholesaler/transfer/order/user/confirm {"id":"b","status":0}',
    'Upload Contract: sign',
  ],
  15: [
    'Reject: /wholesaler/payment/order/confirm {"id":"b","status":0}',
    'Approve: /wholesaler/payment/order/confirm {"id":"b","status":1}',
  ],
  18: [
    'Reject: /user/qel/transfer/confirm {"transferOrderId":"b","confirmStatus":2}',
    `Upload Voucher: ${OPEN_TRANSFER}`,
  ],
  ...{ 34: DEBT_VOTE, 35: DEBT_VOTE, 38: DEBT_VOTE, 39: DEBT_VOTE, 49: DEBT_VOTE },
  ...{ 42: ROADMAP, 43: ROADMAP, 45: ROADMAP, 47: ROADMAP, 48: ROADMAP, 50: ROADMAP },
  44: ['Setting: RoadMapDaysSetting {"roadmapId":"b","type":1,"messageId":"m"}'],
  46: ['Setting: RoadMapDaysSetting {"roadmapId":"b","type":2,"messageId":"m"}'],
  54: [STAY, `跟随迁移: ${MOVE}`],
  55: [STAY, `迁移: ${MOVE}`],
  63: ['查看详情: Tabbar {"screen":"PersonalCenter"}'],
};

const shownButtons = (type: number, status: number) => {
  const message = record(type, status);
  return buttonsOf(message).map(
    ({ label, act }) => `${i18n.text(label)}: ${effectOf(message, act)}`,
  );
};

const TYPES = [
  ...[1, 2, 3, 4, 5, 7, 9, 10, 11, 14, 15, 18, 34, 35, 38, 39],
  ...[42, 43, 44, 45, 46, 47, 48, 49, 50, 54, 55, 63],
];

test('the supported message types', () => {
  expect(Object.keys(KINDS).map(Number)).toEqual(TYPES);
});

test.each(TYPES)('status tags of type %i, and its buttons while pending', type => {
  const pills = PILLS[type];
  expect(pillsOf(type)).toEqual(STATUSES.map(status => pills && (pills[status] ?? 'Unknown')));
  expect(shownButtons(type, 0)).toEqual(BUTTONS[type] ?? []);
});

test('settled messages only have buttons that open details', () => {
  const left = TYPES.flatMap(type =>
    STATUSES.slice(1).flatMap(status =>
      shownButtons(type, status).map(button => `${type}/${status} ${button}`),
    ),
  );
  expect(left).toEqual([
    '44/1 View Detail: RoadMapDaysSetting {"roadmapId":"b","type":1,"isPreview":true}',
    '46/1 View Detail: RoadMapDaysSetting {"roadmapId":"b","type":2,"isPreview":true}',
    ...STATUSES.slice(1).map(status => `63/${status} ${BUTTONS[63]?.[0]}`),
  ]);
});

test('only cards of transfers open with a tap', () => {
  const opened = TYPES.flatMap(type => {
    const open = KINDS[type]?.open;
    return open ? [`${type}: ${effectOf(record(type, 1), open)}`] : [];
  });
  expect(opened).toEqual([`15: ${OPEN_TRANSFER}`, `18: ${OPEN_TRANSFER}`]);
});
