import { files } from '@/device/files';
import { documentFileName } from './cache-names';
import { streamDownloadFile } from './file-service';
import { keepFile } from './keep-file';

/** Downloads in flight, by URL. */
const running = new Map<string, Promise<string>>();

const download = async (url: string, name: string) => {
  const [error, response] = await streamDownloadFile(url);
  if (error) throw error;
  const address = await keepFile(response, { name, url, noun: '文件' });
  if (!address) throw new Error('文件资源为空');
  return address;
};

/**
 * Downloads a document into the cache, unless it is there already. Returns the address of the cached file,
 * or the document's own URL if it is too large for the cache.
 */
export const loadMinioFileToCache = async (url: string, extension: string) => {
  const name = documentFileName(url, extension);
  const known = await files.find(name);
  if (known) return known;

  const shared = running.get(url) ?? download(url, name).finally(() => running.delete(url));
  running.set(url, shared);
  return shared;
};
