import { act, renderHook } from '@testing-library/react-native';
import { useScreenFocus } from '@/core/navigation/use-screen-focus';
import { acquireMinioImage, forgetMinioImage, knownAddress } from './acquire';
import { MinioImageCancelledError } from './cancelled';
import { useStoredImage } from './use-stored-image';

jest.mock('@/core/navigation/use-screen-focus', () => ({ useScreenFocus: jest.fn() }));
jest.mock('@/core/log', () => ({ log: () => {} }));
jest.mock('./acquire', () => ({
  acquireMinioImage: jest.fn(),
  forgetMinioImage: jest.fn(),
  knownAddress: jest.fn(),
}));

type Held = { url: string; finish: (address: string) => void; fail: (error: Error) => void };
let held: Held[];
let cached: Record<string, string>;

beforeEach(() => {
  held = [];
  cached = { known: 'file:///known' };
  jest.mocked(knownAddress).mockImplementation(url => cached[url]);
  jest.mocked(forgetMinioImage).mockImplementation(async url => void delete cached[url]);
  jest.mocked(acquireMinioImage).mockImplementation(url => {
    let share!: Held;
    const promise = new Promise<string>((finish, fail) => (share = { url, finish, fail }));
    held.push(share);
    return { promise, release: () => held.splice(held.indexOf(share), 1) };
  });
});

type Step = `${'show' | 'finish' | 'fail'} ${string}` | 'show' | 'break' | 'cover' | 'uncover';

/** After each step: the displayed address, "..." while loading, or "missing". */
const cases: [name: string, steps: [Step, shown: string][]][] = [
  ['a cached image is displayed immediately', [['show known', 'file:///known']]],
  [
    'an image is displayed once it has loaded',
    [
      ['show a', '...'],
      ['finish a', 'file:///a'],
    ],
  ],
  [
    'a failed image is retried when the user returns to the screen',
    [
      ['show a', '...'],
      ['fail a', 'missing'],
      ['cover', 'missing'],
      ['uncover', '...'],
      ['finish a', 'file:///a'],
    ],
  ],
  [
    'a damaged file is downloaded again when the user returns to the screen',
    [
      ['show known', 'file:///known'],
      ['break', 'file:///known'],
      ['cover', 'missing'],
      ['uncover', '...'],
      ['finish known', 'file:///known'],
    ],
  ],
  [
    'a late response for an old URL is dropped',
    [
      ['show a', '...'],
      ['show b', '...'],
      ['finish b', 'file:///b'],
      ['finish a', 'file:///b'],
    ],
  ],
  [
    'the old image disappears when the URL changes or is removed',
    [
      ['show a', '...'],
      ['finish a', 'file:///a'],
      ['show b', '...'],
      ['show', 'missing'],
    ],
  ],
  [
    'nothing is requested while another screen covers this one',
    [
      ['cover', 'missing'],
      ['show a', 'missing'],
      ['uncover', '...'],
    ],
  ],
  [
    'when the screen is covered, a loaded image stays and a download is cancelled',
    [
      ['show a', '...'],
      ['cover', '...'],
      ['finish a', '...'],
      ['uncover', '...'],
      ['finish a', 'file:///a'],
      ['cover', 'file:///a'],
    ],
  ],
];

test.each(cases)('%s', async (_, steps) => {
  let url: string | undefined;
  let focused = true;
  jest.mocked(useScreenFocus).mockImplementation(() => focused);
  const { result, rerender, unmount } = await renderHook(() => useStoredImage(url));
  const everything: Held[] = [];

  const shown: string[] = [];
  for (const [step] of steps) {
    const [verb, name] = step.split(' ');
    if (verb === 'show') url = name;
    if (verb === 'cover' || verb === 'uncover') focused = verb === 'uncover';
    everything.push(...held);
    await act(async () => {
      const share = everything.findLast(other => other.url === name);
      if (verb === 'finish') share?.finish(`file:///${name}`);
      if (verb === 'break') result.current.onBroken();
      if (verb === 'fail') share?.fail(new Error('lost'));
    });
    await rerender({});
    const { address, loading } = result.current;
    shown.push(address || (loading ? '...' : 'missing'));
  }
  expect(shown).toEqual(steps.map(([, expected]) => expected));
  await unmount();
  expect(held).toEqual([]);
});

test('a cancelled download does not count as failed', async () => {
  jest.mocked(useScreenFocus).mockReturnValue(true);
  const { result } = await renderHook(() => useStoredImage('a'));
  await act(async () => held[0]?.fail(new MinioImageCancelledError()));
  expect(result.current.loading).toBe(true);
});
