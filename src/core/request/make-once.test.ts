import { makeOnce } from './make-once';
import type { ApiResult } from './result';

const mockAsked: string[] = [];
let mockAgrees = false;

let mockUser = '';

let mockTime = Date.parse('2026-05-01T18:00:00+08:00');

jest.mock('./request', () => ({ request: { showFailure: () => {}, now: () => mockTime } }));
jest.mock('@/device/storage', () => ({
  keyValueStorage: { getItem: () => null, setItem: () => {} },
}));
jest.mock('@/core/stores/session', () => ({
  holdLogin: () => {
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
  // nothing is remembered for a new account
  mockUser += 'I';
});

/**
 * Sends one amount after the other, as in "5 acts | 6 refuses"; a letter stands for a detail that records do not
 * show, as in "5a acts". The platform either "acts" or "refuses"; it acts
 * but the answer is lost ("unheard"), with the network down afterwards ("offline"); it acts only when the next
 * request arrives ("late"), or never ("lost"). Yields what the user is told, how often they are asked, and how many
 * records were created.
 */
const play = async (attempts: string, pause = 60_000) => {
  const record = (id: string, amount: number): Item => {
    const createTime = new Date(mockTime + 8 * 3_600_000).toISOString().slice(0, 19);
    return { id, amount, createTime: createTime.replace('T', ' ') };
  };
  const records = [record('old', 5)];
  mockTime += 60_000;
  const late: Item[] = [];
  const heard: string[] = [];
  for (const [amount = '', server] of attempts.split(' | ').map(attempt => attempt.split(' '))) {
    let isOnline = true;
    const [failure] = await makeOnce({
      kind: 'payment',
      summary: [amount, 'QEL'],
      record: { amount: parseInt(amount, 10) },
      isWanted: () => true,
      list: async () => (isOnline ? [null, { records: [...records] }] : LOST),
      send: async (_, { id }) => {
        if (server === 'refuses') return [{ code: 5012 }, undefined];
        const arriving = late.splice(0);
        const made = record(id, parseInt(amount, 10));
        if (server === 'late') late.push(made);
        else if (server !== 'lost') arriving.unshift(made);
        for (const one of arriving) {
          if (!records.some(known => known.id === one.id)) records.unshift(one);
        }
        isOnline = server !== 'offline';
        return server === 'acts' ? [null, 'id'] : LOST;
      },
    });
    heard.push(failure ? 'failed' : 'done');
    mockTime += pause;
  }
  return [heard.join(), mockAsked.length, records.length - 1];
};

test.each([
  ['5 acts', false, 'done', 0, 1],
  ['5 acts | 5 acts', false, 'done,done', 0, 2],
  ['5 refuses | 5 acts', false, 'failed,done', 0, 1],
  ['5 unheard', false, 'done', 0, 1],
  // neither an older record nor a later one passes for a submission that never arrived
  ['5 lost | 5 lost', false, 'failed,failed', 0, 0],
  ['5 lost | 6 acts | 5 acts', false, 'failed,done,done', 0, 2],
  // the user is told once that the earlier one arrived, and decides
  ['5 offline | 5 acts', false, 'failed,failed', 1, 1],
  ['5 offline | 5 acts', true, 'failed,done', 1, 2],
  ['5 offline | 6 acts | 6 acts', false, 'failed,failed,done', 1, 2],
  ['5 late | 6 acts | 5 acts', false, 'failed,done,failed', 1, 2],
  // a retry keeps its id, so that an overloaded platform creates one record
  ['5 late | 5 acts', false, 'failed,done', 0, 1],
  ['5 late | 5 refuses | 5 acts', false, 'failed,failed,done', 0, 1],
  // a second submission that the user wants gets an id of its own, also after a refusal
  ['5 offline | 5 refuses | 5 acts', true, 'failed,failed,done', 1, 2],
  // one record proves one submission, even if several look the same there
  ['5a lost | 5b acts | 6 acts', false, 'failed,done,done', 0, 2],
  ['5a late | 5b acts | 6 acts', false, 'failed,done,failed', 1, 2],
  ['5a lost | 5b unheard | 6 acts', false, 'failed,failed,failed', 1, 1],
])('%s, both: %s', async (attempts, agrees, heard, asked, made) => {
  mockAgrees = agrees;
  expect(await play(attempts)).toEqual([heard, asked, made]);
});

test.each([
  // the record of a success does not pass for an equal submission
  ['5 acts | 5 lost', 'done,failed', 0, 1],
  ['5 acts | 6 unheard', 'done,done', 0, 2],
  ['5 acts | 6 offline | 7 acts', 'done,failed,failed', 1, 2],
])('within the same second: %s', async (attempts, heard, asked, made) => {
  expect(await play(attempts, 0)).toEqual([heard, asked, made]);
});

test('a login that ends while the user decides sends nothing', async () => {
  await play('5 offline');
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

test('if the records cannot be read, the user decides only after an unanswered submission', async () => {
  const send = jest.fn(async () => [null, 'id'] as ApiResult<string>);
  const list = async () => LOST;
  await makeOnce({ ...next, list, send });
  expect([mockAsked, send.mock.calls.length]).toEqual([[], 1]);

  await play('5 lost');
  await makeOnce({ ...next, list, send, isWanted: () => false });
  expect([mockAsked, send.mock.calls.length]).toEqual([[], 1]);
  await makeOnce({ ...next, list, send });
  expect(mockAsked).toEqual(['common:error.earlierUnheard\n\n5 · QEL']);
  expect(send).toHaveBeenCalledTimes(1);
  mockAgrees = true;
  await makeOnce({ ...next, list, send });
  expect(send).toHaveBeenCalledTimes(2);
});

test('an unanswered submission is not given up while newer records fill the page', async () => {
  await play('5 lost');
  const newer = { id: 'other', amount: 7, createTime: '2099-01-01 00:00:00' };
  const list = async (): Promise<ApiResult<Item[]>> => [null, Array<Item>(10).fill(newer)];
  mockTime += 3_600_000;
  for (const asked of [1, 2]) {
    await makeOnce({ ...next, list, send: jest.fn() });
    expect(mockAsked).toHaveLength(asked);
  }
});

test('a submission that arrived stays remembered until the user has been told', async () => {
  await play('5 lost');
  const late = { id: 'late', amount: 5, createTime: '2099-01-01 00:00:00' };
  const list = async (): Promise<ApiResult<Item[]>> => [null, [late]];
  for (const isThere of [false, true]) {
    await makeOnce({ ...next, list, send: jest.fn(), isWanted: () => isThere });
    expect(mockAsked).toHaveLength(isThere ? 1 : 0);
  }
});

test('while one is in flight, the user decides on the next', async () => {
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
