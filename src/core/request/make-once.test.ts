import { makeOnce } from './make-once';
import type { ApiResult } from './result';

const mockAsked: string[] = [];
let mockAgrees = false;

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
    return mockAgrees;
  },
}));

type Item = { id: string; amount: number; createTime: string };

const lost = (): ApiResult<never> => [{ message: 'Network Error' }, undefined];

beforeEach(() => {
  mockAsked.length = 0;
  mockAgrees = false;
  // a new account has no earlier attempts
  mockUser += 'I';
});

/**
 * Submits several amounts, as in "5 succeeds | 6 fails". The second word is what happens on the server:
 *
 * - "succeeds" or "fails": the app receives the response.
 * - "unanswered": a record is created, but the response is lost.
 * - "offline": the same, and the network stays down, so that the record can't be looked up.
 * - "altered": the same, and the record doesn't show the amount as sent.
 * - "late": the response is lost, and the record is only created with the next submission.
 * - "lost": the request never arrives.
 * - "unsent": the app knows that it never left the phone.
 *
 * Returns the outcome of each submission, the number of questions to the user, and the number of created records.
 */
const submit = async (attempts: string, pause = 60_000, isIdempotent = false) => {
  const record = (id: string, amount: number): Item => {
    const createTime = new Date(mockTime + 8 * 3_600_000).toISOString().slice(0, 19);
    return { id, amount, createTime: createTime.replace('T', ' ') };
  };
  const records = [record('old', 5)];
  mockTime += 60_000;
  const late: Item[] = [];
  const outcomes: string[] = [];
  for (const [amount, server] of attempts.split(' | ').map(attempt => attempt.split(' '))) {
    let isOnline = true;
    const [failure] = await makeOnce({
      kind: 'payment',
      summary: [amount, 'QEL'],
      record: { amount: Number(amount) },
      isWanted: () => true,
      isIdempotent,
      list: async () => (isOnline ? [null, { records: [...records] }] : lost()),
      send: async (_, { id }) => {
        if (server === 'fails') return [{ code: 5012 }, undefined];
        const arriving = late.splice(0);
        const created = record(id, server === 'altered' ? 0 : Number(amount));
        if (server === 'late') late.push(created);
        else if (server !== 'lost' && server !== 'unsent') arriving.unshift(created);
        for (const one of arriving) {
          if (!records.some(known => known.id === one.id)) records.unshift(one);
        }
        isOnline = server !== 'offline';
        if (server === 'unsent') return [{ message: 'Network Error', isUnsent: true }, undefined];
        return server === 'succeeds' ? [null, 'id'] : lost();
      },
    });
    outcomes.push(failure ? 'failed' : 'done');
    mockTime += pause;
  }
  return [outcomes.join(), mockAsked.length, records.length - 1];
};

test.each([
  ['5 succeeds | 5 succeeds', false, 'done,done', 0, 2],
  ['5 fails | 5 succeeds', false, 'failed,done', 0, 1],
  ['5 unanswered | 5 succeeds', false, 'done,done', 0, 2],
  // whatever the list shows, nothing is sent again without a question
  ['5 lost | 5 succeeds', false, 'failed,failed', 1, 0],
  ['5 late | 6 succeeds', false, 'failed,failed', 1, 0],
  ['5 altered | 5 succeeds', false, 'failed,failed', 1, 1],
  ['5 offline | 5 succeeds', false, 'failed,failed', 1, 1],
  // the user is asked once
  ['5 offline | 5 succeeds | 5 succeeds', true, 'failed,done,done', 1, 3],
  ['5 lost | 5 fails | 5 succeeds', true, 'failed,failed,done', 1, 1],
  // nothing can have arrived
  ['5 unsent | 5 succeeds', false, 'failed,done', 0, 1],
  // also if the first one is known to have succeeded
  ['5 offline | 6 succeeds | 6 succeeds', false, 'failed,failed,done', 1, 2],
])('%s (user submits again: %s)', async (attempts, agrees, outcomes, questions, created) => {
  mockAgrees = agrees;
  expect(await submit(attempts)).toEqual([outcomes, questions, created]);
});

test.each([
  ['5 late | 5 succeeds', 'failed,done', 0, 1],
  // a known success is not repeated with its id, as the user may want another record
  ['5 offline | 5 succeeds | 5 succeeds', 'failed,failed,done', 1, 2],
  ['5 late | 6 succeeds', 'failed,failed', 1, 0],
  ['5 late | 5 fails | 6 succeeds', 'failed,failed,failed', 1, 0],
])('idempotent requests: %s', async (attempts, outcomes, questions, created) => {
  expect(await submit(attempts, 60_000, true)).toEqual([outcomes, questions, created]);
});

test('an hour later, an identical submission is a new one, which needs a question', async () => {
  expect(await submit('5 altered | 5 succeeds', 3_600_000, true)).toEqual(['failed,failed', 1, 1]);
});

test('the user is not asked about a submission of last week', async () => {
  expect(await submit('5 offline | 5 succeeds', 8 * 86_400_000)).toEqual(['failed,done', 0, 2]);
});

test.each([
  ['an unanswered one', '5 offline | 5 lost', 0, 'failed,failed', 1],
  ['a successful one', '5 succeeds | 5 lost', 3000, 'done,failed', 0],
])(
  'a submission does not count as done because of the record of %s',
  async (_, attempts, pause, outcomes, questions) => {
    mockAgrees = true;
    expect(await submit(attempts, pause)).toEqual([outcomes, questions, 1]);
  },
);

const next = { kind: 'payment', summary: ['6 QEL'], record: { amount: 6 }, isWanted: () => true };

test('the question shows both submissions, and whether the earlier one succeeded', async () => {
  await submit('5 lost', 0);
  const createTime = new Date(mockTime + 8 * 3_600_000).toISOString().slice(0, 19);
  const created = { id: 'new', amount: 5, createTime: createTime.replace('T', ' ') };
  const lists = [async () => lost(), async (): Promise<ApiResult<Item[]>> => [null, [created]]];
  for (const list of lists) await makeOnce({ ...next, list, send: jest.fn() });
  expect(mockAsked).toEqual([
    'earlierMayHaveSucceeded\n\npreviousSubmission5 · QEL\nnewSubmission6 QEL',
    'earlierSucceeded\n\npreviousSubmission5 · QEL\nnewSubmission6 QEL',
  ]);
});

test('nothing is sent if the user leaves or the login changes during the look-up', async () => {
  await submit('5 lost');
  const send = jest.fn();
  mockAgrees = true;
  await makeOnce({ ...next, list: async () => lost(), send, isWanted: () => false });
  const list = async () => {
    mockUser += 'I';
    return lost();
  };
  await makeOnce({ ...next, list, send });
  expect([mockAsked, send.mock.calls]).toEqual([[], []]);
});

test('the user is asked again if the login ended, or the page closed, during the question', async () => {
  await submit('5 lost');
  const send = jest.fn();
  mockAgrees = true;
  await makeOnce({ ...next, send, isWanted: () => mockAsked.length === 0 });
  mockAgrees = false;
  await makeOnce({ ...next, send });
  expect([mockAsked.length, send.mock.calls.length]).toEqual([2, 0]);
});

test('the user is asked before a second submission while the first is in flight', async () => {
  let answer = () => {};
  const waiting = new Promise<ApiResult<string>>(resolve => (answer = () => resolve([null, 'id'])));
  const first = makeOnce({ ...next, send: () => waiting });
  await new Promise(resolve => setTimeout(resolve));
  const send = jest.fn();
  await makeOnce({ ...next, send });
  answer();
  expect([(await first)[0], mockAsked.length, send.mock.calls.length]).toEqual([null, 1, 0]);
});
