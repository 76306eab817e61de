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
jest.mock('@/localisation/i18n', () => ({ i18n: { text: (key: string) => key } }));
jest.mock('@/core/overlays/ask', () => ({
  ask: async (_: string, question: string) => {
    mockAsked.push(question);
    return mockAgrees;
  },
}));

type Item = { id: string; amount: number; createTime: string };

const LOST = [{ message: 'Network Error' }, undefined] as ApiResult<never>;

beforeEach(() => {
  mockAsked.length = 0;
  mockAgrees = false;
  // a new account has no earlier attempts
  mockUser += 'I';
});

/**
 * Submits several amounts, as in "5 succeeds | 6 fails". A letter after the amount is a detail that isn't part of the
 * record. The second word is what happens on the server:
 *
 * - "succeeds" or "fails": the app receives the response.
 * - "unanswered": a record is created, but the response is lost.
 * - "offline": the same, and the network stays down, so that the record can't be looked up.
 * - "late": the response is lost, and the record is only created with the next submission.
 * - "slow": the same, and the app knows that the request timed out.
 * - "lost": the request never arrives.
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
  for (const [amount = '', server] of attempts.split(' | ').map(attempt => attempt.split(' '))) {
    let isOnline = true;
    const [failure] = await makeOnce({
      kind: 'payment',
      summary: [amount, 'QEL'],
      record: { amount: parseInt(amount, 10) },
      isWanted: () => true,
      isIdempotent,
      list: async () => (isOnline ? [null, { records: [...records] }] : LOST),
      send: async (_, { id }) => {
        if (server === 'fails') return [{ code: 5012 }, undefined];
        const arriving = late.splice(0);
        const created = record(id, parseInt(amount, 10));
        if (server === 'late' || server === 'slow') late.push(created);
        else if (server !== 'lost') arriving.unshift(created);
        for (const one of arriving) {
          if (!records.some(known => known.id === one.id)) records.unshift(one);
        }
        isOnline = server !== 'offline';
        if (server === 'slow') return [{ message: 'timeout', hasTimedOut: true }, undefined];
        return server === 'succeeds' ? [null, 'id'] : LOST;
      },
    });
    outcomes.push(failure ? 'failed' : 'done');
    mockTime += pause;
  }
  return [outcomes.join(), mockAsked.length, records.length - 1];
};

test.each([
  ['5 succeeds', false, 'done', 0, 1],
  ['5 succeeds | 5 succeeds', false, 'done,done', 0, 2],
  ['5 fails | 5 succeeds', false, 'failed,done', 0, 1],
  ['5 unanswered', false, 'done', 0, 1],
  // a lost submission is not confused with an older or a later record
  ['5 lost | 5 lost', false, 'failed,failed', 0, 0],
  ['5 lost | 6 succeeds | 5 succeeds', false, 'failed,done,done', 0, 2],
  // the user is asked once about an earlier submission that arrived
  ['5 offline | 5 succeeds', false, 'failed,failed', 1, 1],
  ['5 offline | 5 succeeds', true, 'failed,done', 1, 2],
  ['5 offline | 6 succeeds | 6 succeeds', false, 'failed,failed,done', 1, 2],
  ['5 late | 6 succeeds | 5 succeeds', false, 'failed,done,failed', 1, 2],
  // a retry keeps its id, so that an overloaded platform creates one record
  ['5 late | 5 succeeds', false, 'failed,done', 0, 1],
  ['5 late | 5 fails | 5 succeeds', false, 'failed,failed,done', 0, 1],
  // after a timeout, the user is asked while the first one may still arrive
  ['5 slow | 5 succeeds', false, 'failed,failed', 1, 0],
  ['5 slow | 5 succeeds | 6 succeeds', true, 'failed,done,done', 1, 3],
  // an intended second submission gets a new id, even after it has failed
  ['5 offline | 5 fails | 5 succeeds', true, 'failed,failed,done', 1, 2],
  // a single record only confirms one of several submissions that look the same
  ['5a lost | 5b succeeds | 6 succeeds', false, 'failed,done,done', 0, 2],
  ['5a late | 5b succeeds | 6 succeeds', false, 'failed,done,failed', 1, 2],
  ['5a lost | 5b unanswered | 6 succeeds', false, 'failed,failed,failed', 1, 1],
])('%s (user submits again: %s)', async (attempts, agrees, outcomes, questions, created) => {
  mockAgrees = agrees;
  expect(await submit(attempts)).toEqual([outcomes, questions, created]);
});

test.each([
  // the record of a success is not mistaken for an identical later submission
  ['5 succeeds | 5 lost', 'done,failed', 0, 1],
  ['5 succeeds | 6 unanswered', 'done,done', 0, 2],
  ['5 succeeds | 6 offline | 7 succeeds', 'done,failed,failed', 1, 2],
])('within the same second: %s', async (attempts, outcomes, questions, created) => {
  expect(await submit(attempts, 0)).toEqual([outcomes, questions, created]);
});

test.each([
  ['5 slow | 5 succeeds', 'failed,done', 0, 1],
  ['5 slow | 6 succeeds', 'failed,failed', 1, 0],
  ['5 slow | 5 fails | 6 succeeds', 'failed,failed,failed', 1, 0],
])('idempotent requests: %s', async (attempts, outcomes, questions, created) => {
  expect(await submit(attempts, 60_000, true)).toEqual([outcomes, questions, created]);
});

test('nothing is sent if the login changes during the look-up', async () => {
  await submit('5 offline');
  const send = jest.fn();
  const list = async () => {
    mockUser += 'I';
    return LOST;
  };
  mockAgrees = true;
  await makeOnce({ ...next, list, send });
  expect(send).not.toHaveBeenCalled();
});

const next = { kind: 'payment', summary: ['6 QEL'], record: {}, isWanted: () => true };

test('if the records cannot be loaded, the user is only asked after an unanswered submission', async () => {
  const send = jest.fn(async () => [null, 'id'] as ApiResult<string>);
  const list = async () => LOST;
  await makeOnce({ ...next, list, send });
  expect([mockAsked, send.mock.calls.length]).toEqual([[], 1]);

  await submit('5 lost');
  await makeOnce({ ...next, list, send, isWanted: () => false });
  expect([mockAsked, send.mock.calls.length]).toEqual([[], 1]);
  await makeOnce({ ...next, list, send });
  expect(mockAsked).toEqual(['common:error.earlierMayHaveSucceeded\n\n5 · QEL']);
  expect(send).toHaveBeenCalledTimes(1);
  mockAgrees = true;
  await makeOnce({ ...next, list, send });
  expect(send).toHaveBeenCalledTimes(2);
});

test('an unanswered submission is kept while its record may be on a further page', async () => {
  await submit('5 lost');
  const newer = { id: 'other', amount: 7, createTime: '2099-01-01 00:00:00' };
  const list = async (): Promise<ApiResult<Item[]>> => [null, Array<Item>(10).fill(newer)];
  mockTime += 3_600_000;
  for (const asked of [1, 2]) {
    await makeOnce({ ...next, list, send: jest.fn() });
    expect(mockAsked).toHaveLength(asked);
  }
});

test('an earlier submission that arrived is kept until the user has been asked about it', async () => {
  await submit('5 lost');
  const late = { id: 'late', amount: 5, createTime: '2099-01-01 00:00:00' };
  const list = async (): Promise<ApiResult<Item[]>> => [null, [late]];
  for (const isOpen of [false, true]) {
    await makeOnce({ ...next, list, send: jest.fn(), isWanted: () => isOpen });
    expect(mockAsked).toHaveLength(isOpen ? 1 : 0);
  }
});

test('in a list that also has other records, a match only counts as a possible success', async () => {
  await submit('5 lost');
  const other = { id: 'other', amount: 5, createTime: '2099-01-01 00:00:00' };
  const list = async (): Promise<ApiResult<Item[]>> => [null, [other]];
  await makeOnce({ ...next, list, send: jest.fn(), isMixedList: true });
  expect(mockAsked).toEqual(['common:error.earlierMayHaveSucceeded\n\n5 · QEL']);
});

test('the user is asked before a second submission while the first is in flight', async () => {
  let answer = () => {};
  const waiting = new Promise<ApiResult<string>>(resolve => (answer = () => resolve([null, 'id'])));
  const list = async (): Promise<ApiResult<Item[]>> => [null, []];
  const first = makeOnce({ ...next, list, send: () => waiting });
  await new Promise(resolve => setTimeout(resolve));
  const send = jest.fn();
  await makeOnce({ ...next, list, send });
  answer();
  expect([(await first)[0], mockAsked.length, send.mock.calls.length]).toEqual([null, 1, 0]);
});
