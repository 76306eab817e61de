import type { RequestFailure } from '@/core/request/result';
import { files } from '@/device/files';
import { installFileReader } from '@/media/files/fake-file-reader';
import { streamDownloadFile } from '@/media/files/file-service';
import { loadPicture } from './load-picture';

jest.mock('@/device/files', () => ({ files: { find: jest.fn(), write: jest.fn() } }));
jest.mock('@/media/files/file-service', () => ({ streamDownloadFile: jest.fn() }));
jest.useFakeTimers();

installFileReader();

const MIB = 1024 * 1024;
const picture = (size = 3) => ({ size, type: 'image/png', base64: 'AAEC' });
// blobs have no type on Android
const jsonError = { size: 40, type: '', base64: 'eyJjb2RlIjo1MDB9' };
const page = { size: 90, type: '', base64: 'PCFET0NUWVBFIGh0bWw+' };

const URL = 'https://files.example/web-images/a.PNG?v=2';
const written: Record<string, string> = {};

const answer = (...answers: (object | RequestFailure)[]) => {
  const stream = jest.mocked(streamDownloadFile);
  stream.mockReset();
  for (const next of answers) {
    stream.mockResolvedValueOnce('size' in next ? [null, next] : [next, undefined]);
  }
};

beforeEach(() => {
  for (const name of Object.keys(written)) delete written[name];
  jest.mocked(files.find).mockImplementation(async name => written[name] && `file:///${name}`);
  jest.mocked(files.write).mockImplementation(async (name, base64) => {
    written[name] = base64;
    return `file:///${name}`;
  });
});

const load = async (controller = new AbortController()) => {
  const outcome = loadPicture(URL, controller.signal).catch((error: Error) => error.message);
  await jest.runAllTimersAsync();
  return outcome;
};

test.each([
  ['an image', [picture()], true],
  ['an image after two failures', [{ status: 502 }, { message: 'timeout' }, picture()], true],
  ['an image after a JSON error in its place', [jsonError, picture()], true],
  ['an image after a web page in its place', [page, picture()], true],
  ['an image after an empty response', [picture(0), picture()], true],
  ['an image of exactly 20 MiB', [picture(20 * MIB)], true],
  ['a larger image from its URL, without caching it', [picture(20 * MIB + 1)], false],
])('loads %s', async (_, answers, kept) => {
  answer(...answers);
  const address = await load();
  expect(streamDownloadFile).toHaveBeenCalledTimes(answers.length);
  expect(Object.values(written)).toEqual(kept ? ['AAEC'] : []);
  expect(address).toBe(kept ? `file:///${Object.keys(written)}` : URL);
  expect(Object.keys(written).every(name => /^minio-image-[a-z\d]+\.png$/.test(name))).toBe(true);
});

test.each([
  ['the server message', { code: 500, msg: '文件不存在' }, '文件不存在'],
  ['the HTTP status', { status: 502 }, 'HTTP 502'],
  ['an invalid response', jsonError, '图片接口返回的不是有效二进制数据'],
])('fails after three attempts with a reason from %s', async (_, failure, reason) => {
  answer(failure, failure, failure, picture());
  expect(await load()).toBe(`MinIO 图片接口失败：${reason}`);
  expect(streamDownloadFile).toHaveBeenCalledTimes(3);
  expect(written).toEqual({});
});

test('retries after 500 ms and 1500 ms, unless aborted', async () => {
  answer({}, {}, {});
  const controller = new AbortController();
  const outcome = loadPicture(URL, controller.signal).catch((error: Error) => error.name);
  await jest.advanceTimersByTimeAsync(499);
  expect(streamDownloadFile).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(1);
  expect(streamDownloadFile).toHaveBeenCalledTimes(2);
  await jest.advanceTimersByTimeAsync(1499);
  controller.abort();
  await expect(outcome).resolves.toBe('MinioImageCancelledError');
  expect(streamDownloadFile).toHaveBeenCalledTimes(2);
  expect(jest.getTimerCount()).toBe(0);
});

test('a cached image needs no request', async () => {
  answer(picture());
  const first = await load();
  expect(await load()).toBe(first);
  expect(streamDownloadFile).toHaveBeenCalledTimes(1);
});
