import { files } from '@/device/files';
import { documentFileName } from './cache-names';
import { streamDownloadFile } from './file-service';
import { keepFile } from './keep-file';

const running = new Map<string, Promise<string>>();

const download = async (url: string, name: string) => {
  const [error, answer] = await streamDownloadFile(url);
  if (error) throw error;
  const address = await keepFile(answer, { name, url, noun: '文件' });
  if (!address) throw new Error('文件资源为空');
  return address;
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
