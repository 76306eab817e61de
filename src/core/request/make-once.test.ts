import type { Quiet } from './carry-out';
import { makeOnce } from './make-once';
import { CANCELLED, type ApiResult } from './result';

const mockAsked: string[] = [];
let mockAgrees = () => false;

let mockUser = '';
let mockTime = Date.parse('2026-05-01T18:00:00+08:00');

jest.mock('./request', () => ({
  request: { showFailure: () => {}, hideError: () => {}, now: () => mockTime },
}));
jest.mock('@/device/storage', () => ({
  keyValueStorage: { getItem: () => null, setItem: () => {} },
}));
jest.mock('@/core/stores/session', () => ({
  createLoginCheck: () => {
    const user = mockUser;
    return () => user === mockUser;
  },
  useUserInfo: { getState: () => ({ user: { id: mockUser } }) },
}));
jest.mock('@/localisation/i18n', () => ({ i18n: { text: (key: string) => key.split('.')[1] } }));
jest.mock('@/core/overlays/ask', () => ({
  ask: async (_: string, question: string) => {
    mockAsked.push(question);
    return mockAgrees();
  },
}));

const ANSWERS = {
  accepted: [null, 'id'],
  refused: [{ code: 5012 }, undefined],
  lost: [{ message: 'Network Error' }, undefined],
  unsent: [{ message: 'Network Error', isUnsent: true }, undefined],
  cancelled: [{ message: CANCELLED }, undefined],
  empty: [{ code: 200, lacksData: true }, undefined],
} satisfies Record<string, ApiResult<string>>;

type Answer = keyof typeof ANSWERS;

const send = jest.fn(async (answer: Answer): Promise<ApiResult<string>> => ANSWERS[answer]);

const pay = (answer: Answer, amount: number | string = 5, isWanted = (): boolean => true) =>
  makeOnce({ kind: 'payment', summary: [amount, ' QEL', ''], isWanted, send: () => send(answer) });

beforeEach(() => {
  mockAsked.length = 0;
  mockAgrees = () => false;
  send.mockClear();
  // a new account has no earlier attempts
  mockUser += 'I';
});

test.each<[Answer[], { agrees: boolean; asked: number; sent: number }]>([
  [['accepted', 'accepted'], { agrees: false, asked: 0, sent: 2 }],
  [['refused', 'accepted'], { agrees: false, asked: 0, sent: 2 }],
  [['unsent', 'accepted'], { agrees: false, asked: 0, sent: 2 }],
  [['lost', 'accepted', 'accepted'], { agrees: false, asked: 2, sent: 1 }],
  [['empty', 'accepted'], { agrees: false, asked: 1, sent: 1 }],
  [['lost', 'accepted', 'accepted'], { agrees: true, asked: 1, sent: 3 }],
  [['lost', 'refused', 'accepted'], { agrees: true, asked: 1, sent: 3 }],
  [['lost', 'cancelled', 'accepted', 'accepted'], { agrees: true, asked: 2, sent: 4 }],
  [['lost', 'lost', 'accepted'], { agrees: true, asked: 2, sent: 3 }],
])('%j: %j', async (answers, { agrees, asked, sent }) => {
  mockAgrees = () => agrees;
  for (const answer of answers) await pay(answer);
  expect([mockAsked.length, send.mock.calls.length]).toEqual([asked, sent]);
});

test('a submission needs no question if the app was closed while it waited for a TOTP code', async () => {
  let hold: Quiet['onHold'];
  const waiting = new Promise<ApiResult>(() => {});
  const isWanted = () => true;
  const begin = (quiet: Quiet) => {
    hold = quiet.onHold;
    return waiting;
  };
  void makeOnce({ kind: 'payment', summary: [5], isWanted, send: begin });
  hold?.(true);
  await pay('accepted');
  expect(mockAsked).toHaveLength(0);
  hold?.(false);
  await pay('accepted');
  expect(mockAsked).toHaveLength(1);
});

test('the question shows both submissions', async () => {
  await pay('lost');
  await pay('accepted', 6);
  expect(mockAsked).toEqual([
    'earlierMayHaveSucceeded\n\nearlierSubmission5 · QEL\nnewSubmission6 · QEL',
  ]);
});

test('the question shows the beginning of a long text on one line', async () => {
  await pay('lost', `Two\n\nlines ${'👍'.repeat(30)}`);
  await pay('accepted');
  expect(mockAsked[0]).toContain(`earlierSubmissionTwo lines ${'👍'.repeat(20)}… · QEL\n`);
});

test('whoever submits something else meanwhile is asked again before repeating the unanswered one', async () => {
  mockAgrees = () => true;
  const questions: number[] = [];
  for (const amount of [5, 6, 7, 5, 5]) {
    await pay(questions.length ? 'accepted' : 'lost', amount);
    questions.push(mockAsked.length);
  }
  expect(questions).toEqual([0, 1, 1, 2, 2]);
});

test('the user is not asked about a submission of last week', async () => {
  await pay('lost');
  mockTime += 8 * 86_400_000;
  await pay('accepted');
  expect([mockAsked.length, send.mock.calls.length]).toEqual([0, 2]);
});

test('nothing is asked or sent after the user has left', async () => {
  await pay('lost');
  mockAgrees = () => true;
  await pay('accepted', 5, () => false);
  expect([mockAsked.length, send.mock.calls.length]).toEqual([0, 1]);
});

test.each(['the page closes', 'the login ends'])(
  'if %s during the question, nothing is sent, and the user is asked again',
  async end => {
    await pay('lost');
    const user = mockUser;
    let isOpen = true;
    mockAgrees = () => {
      if (end === 'the page closes') isOpen = false;
      else mockUser = '';
      return true;
    };
    await pay('accepted', 5, () => isOpen);
    mockUser = user;
    mockAgrees = () => false;
    await pay('accepted');
    expect([mockAsked.length, send.mock.calls.length]).toEqual([2, 1]);
  },
);

test('a submission in flight needs a question, and is reported later if its response is lost', async () => {
  let lose = () => {};
  send.mockReturnValueOnce(new Promise(answer => (lose = () => answer(ANSWERS.lost))));
  const first = pay('lost');
  await pay('accepted');
  expect([mockAsked.length, send.mock.calls.length]).toEqual([1, 1]);
  mockAgrees = () => true;
  await pay('accepted');
  lose();
  await first;
  await pay('accepted');
  expect([mockAsked.length, send.mock.calls.length]).toEqual([3, 3]);
});
