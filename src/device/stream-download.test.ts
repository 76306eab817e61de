import { streamDownload } from './stream-download';

const mockFetch = jest.fn();
const mockWrite = jest.fn();
const mockFiles = new Set<string>();

jest.mock('expo/fetch', () => ({ fetch: (...given: unknown[]) => mockFetch(...given) }));
jest.mock('expo-file-system', () => ({
  FileMode: {},
  Paths: { cache: 'cache' },
  File: class {
    uri: string;
    constructor(...parts: string[]) {
      this.uri = parts.join('/');
    }
    get exists() {
      return mockFiles.has(this.uri);
    }
    create() {
      mockFiles.add(this.uri);
    }
    delete() {
      mockFiles.delete(this.uri);
    }
    open() {
      return { writeBytes: mockWrite, close: () => undefined };
    }
    moveSync(target: { uri: string }) {
      mockFiles.delete(this.uri);
      mockFiles.add(target.uri);
    }
  },
}));

const answer = (headers: Record<string, string>, sizes = [4, 6]) => {
  const pieces = sizes.map(size => new Uint8Array(size));
  const body = new ReadableStream(
    {
      pull: controller => {
        const piece = pieces.shift();
        if (piece) controller.enqueue(piece);
        else controller.close();
      },
    },
    { highWaterMark: 0 },
  );
  mockFetch.mockResolvedValue({ ok: true, status: 200, headers: new Headers(headers), body });
};

const { signal } = new AbortController();

beforeEach(() => {
  mockFiles.clear();
  mockWrite.mockReset();
});

afterEach(() => jest.useRealTimers());

test.each([
  ['complete', [4, 6], { 'content-length': '10' }, true],
  ['truncated', [4, 6], { 'content-length': '11' }, false],
  ['empty', [], { 'content-length': '0' }, false],
  ['compressed in transit', [4, 6], { 'content-length': '4', 'content-encoding': 'gzip' }, true],
])('a download that is %s is kept only if it is complete', async (_, sizes, headers, isKept) => {
  answer(headers, sizes);
  const outcome = streamDownload('https://varnel.example/film', 'film.mp4', { signal });
  await (isKept
    ? expect(outcome).resolves.toMatchObject({ uri: 'cache/film.mp4' })
    : expect(outcome).rejects.toThrow());
  expect([...mockFiles]).toEqual(isKept ? ['cache/film.mp4'] : []);
});

test('a full device ends the download and deletes the partial file', async () => {
  answer({});
  mockWrite.mockImplementation(() => {
    throw new Error('No space left');
  });
  await expect(
    streamDownload('https://varnel.example/film', 'film.mp4', { signal }),
  ).rejects.toThrow('No space left');
  expect(mockFetch.mock.lastCall[1].signal.aborted).toBe(true);
  expect(mockFiles.size).toBe(0);
});

test('a download fails if nothing arrives for a minute, but may take longer in total', async () => {
  jest.useFakeTimers();
  let body!: ReadableStreamDefaultController;
  mockFetch.mockImplementation(async (_, { signal: ended }: { signal: AbortSignal }) => {
    ended.addEventListener('abort', () => body.error(new Error('Aborted')));
    const stream = new ReadableStream({ start: controller => void (body = controller) });
    return { ok: true, status: 200, headers: new Headers(), body: stream };
  });
  const failure = jest.fn();
  streamDownload('https://varnel.example/film', 'film.mp4', { signal }).catch(failure);
  for (let part = 1; part <= 3; part += 1) {
    await jest.advanceTimersByTimeAsync(50_000);
    body.enqueue(new Uint8Array(4));
  }
  await jest.advanceTimersByTimeAsync(59_000);
  expect(failure).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1000);
  expect(failure).toHaveBeenCalled();
  expect(mockFiles.size).toBe(0);
});
