import { files } from '@/device/files';
import { bytesOf, CACHE_LIMIT, readBase64 } from './bytes';
import { documentFileName } from './cache-names';
import { streamDownloadFile } from './file-service';

const running = new Map<string, Promise<string>>();

const download = async (url: string, name: string) => {
  const [error, answer] = await streamDownloadFile(url);
  if (error) throw error;
  const bytes = bytesOf(answer);
  if (!bytes) throw new Error('文件资源为空');
  if (bytes.size > CACHE_LIMIT) return url;
  return files.write(name, await readBase64(bytes, '文件二进制读取失败', '文件二进制转换失败'));
};

/** The address of a stored document in the cache, or its own when it is too large to be kept. */
export const loadMinioFileToCache = async (url: string, extension: string) => {
  const name = documentFileName(url, extension);
  const known = await files.find(name);
  if (known) return known;

  const shared = running.get(url) ?? download(url, name).finally(() => running.delete(url));
  running.set(url, shared);
  return shared;
};
