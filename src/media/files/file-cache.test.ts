import { files } from '@/device/files';
import { installFileReader } from './fake-file-reader';
import { loadMinioFileToCache } from './file-cache';
import { streamDownloadFile } from './file-service';

jest.mock('@/device/files', () => ({ files: { find: jest.fn(), write: jest.fn() } }));
jest.mock('./file-service', () => ({ streamDownloadFile: jest.fn() }));
installFileReader();

const pdf = (size: number) => ({ size, type: 'application/pdf', base64: 'JVBERg==' });
const answer = (body: object) => jest.mocked(streamDownloadFile).mockResolvedValue([null, body]);

beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(files.write).mockImplementation(async name => `file:///${name}`);
});

test('opening a document twice downloads it once', async () => {
  answer(pdf(4));
  const opened = [loadMinioFileToCache('abc', 'pdf'), loadMinioFileToCache('abc', 'pdf')];
  await expect(Promise.all(opened)).resolves.toEqual(Array(2).fill('file:///minio-22ci.pdf'));
  expect(streamDownloadFile).toHaveBeenCalledTimes(1);
});

test('a document over 20 MiB is not cached, but opened from its URL', async () => {
  answer(pdf(20 * 1024 * 1024 + 1));
  await expect(loadMinioFileToCache('abc', 'pdf')).resolves.toBe('abc');
  expect(files.write).not.toHaveBeenCalled();
});

test('a JSON error instead of the document is not cached, and the next attempt downloads again', async () => {
  answer({ size: 40, type: 'application/json', base64: 'e30=' });
  await expect(loadMinioFileToCache('abc', 'pdf')).rejects.toThrow('文件资源为空');
  answer(pdf(4));
  await expect(loadMinioFileToCache('abc', 'pdf')).resolves.toBe('file:///minio-22ci.pdf');
});
