import { SharedDownloads, type PictureHandle } from './shared-downloads';

/** A queue of two places whose downloads end when the test says so. */
const setUp = () => {
  const started: { url: string; signal: AbortSignal; finish: () => void; fail: () => void }[] = [];
  const downloads = new SharedDownloads(
    (url, signal) =>
      new Promise((resolve, reject) => {
        const fail = () => reject(new Error('cancelled'));
        signal.addEventListener('abort', fail);
        started.push({ url, signal, finish: () => resolve(`file:///${url}`), fail });
      }),
    2,
  );
  return { started, downloads };
};

const settle = async () => {
  for (let turn = 0; turn < 5; turn += 1) await Promise.resolve();
};

type Step = `${'want' | 'leave' | 'finish' | 'fail'} ${string}`;

/**
 * Users are written as picture and number: "want a1" is the first user of picture a. "finish a" ends the
 * newest download of a.
 */
const races: [name: string, steps: Step[], requests: string[], outcomes: Record<string, string>][] =
  [
    [
      'two users share one download',
      ['want a1', 'want a2', 'finish a'],
      ['a'],
      { a1: 'file:///a', a2: 'file:///a' },
    ],
    [
      'the first to leave ends nothing',
      ['want a1', 'want a2', 'leave a1', 'finish a'],
      ['a'],
      { a2: 'file:///a' },
    ],
    [
      'the last to leave ends it',
      ['want a1', 'want a2', 'leave a1', 'leave a2'],
      ['a'],
      { a2: '-' },
    ],
    [
      'leaving twice counts once',
      ['want a1', 'want a2', 'leave a1', 'leave a1', 'finish a'],
      ['a'],
      { a2: 'file:///a' },
    ],
    [
      'two at a time, in order',
      ['want a1', 'want b1', 'want c1', 'want d1', 'finish b', 'fail a'],
      ['a', 'b', 'c', 'd'],
      { a1: '-', b1: 'file:///b', c1: '...', d1: '...' },
    ],
    [
      'one that nobody waits for any more takes no place',
      ['want a1', 'want b1', 'want c1', 'want d1', 'leave c1', 'finish a'],
      ['a', 'b', 'd'],
      { c1: '-', d1: '...' },
    ],
    [
      'wanted again while the old download still ends',
      ['want a1', 'leave a1', 'want a2', 'finish a'],
      ['a', 'a'],
      { a1: '-', a2: 'file:///a' },
    ],
    [
      'wanted again while it still waits for its turn',
      ['want a1', 'want b1', 'want c1', 'leave c1', 'want c2', 'finish a', 'finish c'],
      ['a', 'b', 'c'],
      { c1: '-', c2: 'file:///c' },
    ],
    [
      'a failure is not remembered',
      ['want a1', 'fail a', 'want a2', 'finish a'],
      ['a', 'a'],
      { a1: '-', a2: 'file:///a' },
    ],
  ];

test.each(races)('%s', async (_, steps, requests, expected) => {
  const { started, downloads } = setUp();
  const handles = new Map<string, PictureHandle>();
  const outcomes: Record<string, string> = {};

  for (const step of steps) {
    const [verb, name = ''] = step.split(' ');
    if (verb === 'want') {
      const handle = downloads.acquire(name.charAt(0));
      handles.set(name, handle);
      outcomes[name] = '...';
      handle.promise.then(
        address => (outcomes[name] = address),
        () => (outcomes[name] = '-'),
      );
    }
    if (verb === 'leave') handles.get(name)?.release();
    const newest = started.findLast(({ url }) => url === name);
    if (verb === 'finish') newest?.finish();
    if (verb === 'fail') newest?.fail();
    await settle();
  }
  expect(started.map(({ url }) => url)).toEqual(requests);
  expect(outcomes).toMatchObject(expected);
});
