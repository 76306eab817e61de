import { SharedDownloads, type PictureHandle } from './shared-downloads';

/** Two parallel downloads at most, each pending until the test settles it. */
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
  for (let tick = 0; tick < 5; tick += 1) await Promise.resolve();
};

type Step = `${'acquire' | 'release' | 'finish' | 'fail'} ${string}`;

/**
 * Handles are named by image and number: "acquire a1" creates the first handle of image a. "finish a"
 * resolves the latest download of a. In the outcomes, "..." is pending and "-" is rejected.
 */
const races: [name: string, steps: Step[], requests: string[], outcomes: Record<string, string>][] =
  [
    [
      'two handles share one download',
      ['acquire a1', 'acquire a2', 'finish a'],
      ['a'],
      { a1: 'file:///a', a2: 'file:///a' },
    ],
    [
      'releasing one of two handles keeps the download',
      ['acquire a1', 'acquire a2', 'release a1', 'finish a'],
      ['a'],
      { a2: 'file:///a' },
    ],
    [
      'releasing the last handle cancels the download',
      ['acquire a1', 'acquire a2', 'release a1', 'release a2'],
      ['a'],
      { a2: '-' },
    ],
    [
      'releasing a handle twice counts once',
      ['acquire a1', 'acquire a2', 'release a1', 'release a1', 'finish a'],
      ['a'],
      { a2: 'file:///a' },
    ],
    [
      'downloads run two at a time, in order',
      ['acquire a1', 'acquire b1', 'acquire c1', 'acquire d1', 'finish b', 'fail a'],
      ['a', 'b', 'c', 'd'],
      { a1: '-', b1: 'file:///b', c1: '...', d1: '...' },
    ],
    [
      'a download that was released while queued is skipped',
      ['acquire a1', 'acquire b1', 'acquire c1', 'acquire d1', 'release c1', 'finish a'],
      ['a', 'b', 'd'],
      { c1: '-', d1: '...' },
    ],
    [
      'acquiring again after a cancelled download starts a new one',
      ['acquire a1', 'release a1', 'acquire a2', 'finish a'],
      ['a', 'a'],
      { a1: '-', a2: 'file:///a' },
    ],
    [
      'acquiring again after a queued download was released queues a new one',
      [
        'acquire a1',
        'acquire b1',
        'acquire c1',
        'release c1',
        'acquire c2',
        'finish a',
        'finish c',
      ],
      ['a', 'b', 'c'],
      { c1: '-', c2: 'file:///c' },
    ],
    [
      'acquiring again after a failure retries',
      ['acquire a1', 'fail a', 'acquire a2', 'finish a'],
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
    if (verb === 'acquire') {
      const handle = downloads.acquire(name.charAt(0));
      handles.set(name, handle);
      outcomes[name] = '...';
      handle.promise.then(
        address => (outcomes[name] = address),
        () => (outcomes[name] = '-'),
      );
    }
    if (verb === 'release') handles.get(name)?.release();
    const newest = started.findLast(({ url }) => url === name);
    if (verb === 'finish') newest?.finish();
    if (verb === 'fail') newest?.fail();
    await settle();
  }
  expect(started.map(({ url }) => url)).toEqual(requests);
  expect(outcomes).toMatchObject(expected);
});
