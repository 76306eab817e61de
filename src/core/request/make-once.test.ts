import { createMaker } from './make-once';
import type { ApiResult } from './result';

jest.mock('./request', () => ({ request: { tellFailure: () => {} } }));
jest.mock('@/core/overlays/toast', () => ({ Toast: { show: () => {} } }));
jest.mock('@/localisation/i18n', () => ({ i18n: { text: (key: string) => key } }));

type Item = { id: string; amount: number };
type Server =
  'acts' | 'acts, unheard' | 'acts, then no network' | 'acts late' | 'refuses' | 'is not reached';

const LOST = [{ message: 'Network Error' }, undefined] as ApiResult<never>;

/** Sends an amount, with what the server does each time; yields what the user hears and what there is at the end. */
const play = async (attempts: readonly [amount: number, server: Server][], isWritten = false) => {
  const records: Item[] = [{ id: 'old', amount: 5 }];
  const late: Item[] = [];
  let reached = true;
  const make = createMaker<Item>(async () => {
    if (!reached) return LOST;
    return [null, { records: [...records] }];
  });
  const heard: unknown[] = [];
  for (const [amount, server] of attempts) {
    reached = true;
    records.unshift(...late.splice(0));
    const outcome = await make({
      isWanted: () => true,
      isIt: item => item.amount === amount,
      words: isWritten ? String(amount) : undefined,
      make: async () => {
        const made = { id: `new ${records.length}`, amount };
        if (server === 'refuses') return [{ code: 5012 }, undefined];
        if (server === 'acts late') late.push(made);
        else if (server !== 'is not reached') records.unshift(made);
        if (server === 'acts') return [null, 'id'];
        // nor can the list be read
        reached = !['is not reached', 'acts, then no network'].includes(server);
        return LOST;
      },
    });
    heard.push(outcome?.[0] ? 'failed' : 'done');
  }
  return [heard, records.length - 1];
};

test.each<[attempts: [number, Server][], heard: string[], made: number]>([
  [[[5, 'acts']], ['done'], 1],
  [[[5, 'acts, unheard']], ['done'], 1],
  [
    [
      [5, 'acts, then no network'],
      [5, 'acts'],
    ],
    ['failed', 'done'],
    1,
  ],
  [
    [
      [5, 'refuses'],
      [5, 'acts'],
    ],
    ['failed', 'done'],
    1,
  ],
  [
    [
      [5, 'is not reached'],
      [5, 'acts'],
    ],
    ['failed', 'done'],
    1,
  ],
  [
    [
      [5, 'acts late'],
      [5, 'acts'],
    ],
    ['failed', 'done'],
    1,
  ],
  // the user hears that the first one has arrived, and decides
  [
    [
      [5, 'acts late'],
      [6, 'acts'],
    ],
    ['failed', 'failed'],
    1,
  ],
  [
    [
      [5, 'acts late'],
      [6, 'acts'],
      [6, 'acts'],
    ],
    ['failed', 'failed', 'done'],
    2,
  ],
  [
    [
      [5, 'acts'],
      [5, 'acts'],
    ],
    ['done', 'done'],
    2,
  ],
])('%j', async (attempts, heard, made) => {
  expect(await play(attempts)).toEqual([heard, made]);
});

test('other words are another record, the same ones are not', async () => {
  const attempts = [5, 5, 6].map((words): [number, Server] => [words, 'acts late']);
  expect(await play(attempts, true)).toEqual([['failed', 'done', 'failed'], 1]);
  expect(await play([...attempts.slice(1), [6, 'acts']], true)).toEqual([
    ['failed', 'failed', 'done'],
    2,
  ]);
});

test.each([
  [undefined, ['failed', 0]],
  ['words', ['done', 1]],
])('with a list that cannot be read, %s', async (words, outcome) => {
  const make = jest.fn(async () => [null, 'id'] as ApiResult<string>);
  const made = await createMaker<Item>(async () => LOST)({
    make,
    words,
    isIt: () => true,
    isWanted: () => true,
  });
  expect([made?.[0] ? 'failed' : 'done', make.mock.calls.length]).toEqual(outcome);
});

test('what the user takes back while the list is read is not made', async () => {
  const make = jest.fn();
  const outcome = await createMaker<Item>(async () => [null, []])({
    make,
    isIt: () => true,
    isWanted: () => false,
  });
  expect([outcome, make.mock.calls.length]).toEqual([undefined, 0]);
});
