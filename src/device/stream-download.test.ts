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
  const cancel = jest.fn();
  const pieces = sizes.map(size => new Uint8Array(size));
  const body = new ReadableStream(
    {
      pull: controller => {
        const piece = pieces.shift();
        if (piece) controller.enqueue(piece);
        else controller.close();
      },
      cancel,
    },
    { highWaterMark: 0 },
  );
  mockFetch.mockResolvedValue({ ok: true, status: 200, headers: new Headers(headers), body });
  return cancel;
};

const { signal } = new AbortController();

beforeEach(() => {
  mockFiles.clear();
  mockWrite.mockReset();
});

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

test('a full device cancels the download and deletes the partial file', async () => {
  const cancel = answer({});
  mockWrite.mockImplementation(() => {
    throw new Error('No space left');
  });
  await expect(
    streamDownload('https://varnel.example/film', 'film.mp4', { signal }),
  ).rejects.toThrow('No space left');
  expect(cancel).toHaveBeenCalled();
  expect(mockFiles.size).toBe(0);
});
