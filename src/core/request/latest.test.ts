import { createGuard, createLatest } from './latest';

/** Promise that stays pending until the test calls `finish`. */
const pending = <Value>() => {
  let finish!: (value: Value) => void;
  const promise = new Promise<Value>(resolve => (finish = resolve));
  return { promise, finish };
};

type Step = `start ${string}` | `finish ${string}` | 'close' | 'open';

const races: [name: string, steps: Step[], results: string[]][] = [
  ['a single call', ['start a', 'finish a'], ['a']],
  ['the older call finishes first', ['start a', 'start b', 'finish a', 'finish b'], ['b']],
  ['the older call finishes last', ['start a', 'start b', 'finish b', 'finish a'], ['b']],
  ['a call finishes after `close`', ['start a', 'close', 'finish a'], []],
  [
    'a call from before `close` finishes after `open`',
    ['start a', 'close', 'open', 'finish a'],
    [],
  ],
  [
    'a call starts after `open`',
    ['start a', 'close', 'open', 'start b', 'finish a', 'finish b'],
    ['b'],
  ],
];

test.each(races)('only the result of the latest call counts: %s', async (_, steps, expected) => {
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
    if (verb === 'finish') calls.get(name)?.finish(name);
    await Promise.resolve().then(() => {});
  }
  expect(taken).toEqual(expected);
});

test('a guard ignores calls during a running action, but not after it has ended or failed', async () => {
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
