import { createGuard, createLatest } from './latest';

/** A call that ends when the test says so. */
const pending = <Value>() => {
  let finish!: (value: Value) => void;
  const promise = new Promise<Value>(resolve => (finish = resolve));
  return { promise, finish };
};

type Step = `start ${string}` | `answer ${string}` | 'close' | 'open';

const races: [name: string, steps: Step[], taken: string[]][] = [
  ['one call', ['start a', 'answer a'], ['a']],
  [
    'the newest wins when the older answers first',
    ['start a', 'start b', 'answer a', 'answer b'],
    ['b'],
  ],
  [
    'the newest wins when the older answers last',
    ['start a', 'start b', 'answer b', 'answer a'],
    ['b'],
  ],
  ['an answer after closing', ['start a', 'close', 'answer a'], []],
  ['an answer from before a reopening', ['start a', 'close', 'open', 'answer a'], []],
  [
    'a call after a reopening',
    ['start a', 'close', 'open', 'start b', 'answer a', 'answer b'],
    ['b'],
  ],
];

test.each(races)('only the newest answer counts: %s', async (_, steps, expected) => {
  const latest = createLatest();
  const calls = new Map<string, ReturnType<typeof pending<string>>>();
  const taken: string[] = [];

  for (const step of steps) {
    const [verb, name = ''] = step.split(' ');
    if (verb === 'close') latest.close();
    if (verb === 'open') latest.open();
    if (verb === 'start') {
      const call = pending<string>();
      calls.set(name, call);
      void latest.run(
        () => call.promise,
        outcome => taken.push(outcome),
      );
    }
    if (verb === 'answer') calls.get(name)?.finish(name);
    await Promise.resolve().then(() => {});
  }
  expect(taken).toEqual(expected);
});

test('an action runs once at a time, and again after it ended or failed', async () => {
  const busy: boolean[] = [];
  const guard = createGuard(state => busy.push(state));
  const first = pending<string>();

  const outcome = guard(() => first.promise);
  expect(await guard(() => 'second press')).toBeUndefined();
  first.finish('done');
  expect(await outcome).toBe('done');

  await expect(guard(() => Promise.reject(new Error('refused')))).rejects.toThrow('refused');
  expect(await guard(() => 'later')).toBe('later');
  expect(busy).toEqual([true, false, true, false, true, false]);
});
