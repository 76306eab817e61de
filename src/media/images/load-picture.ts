import { pictureFileName } from '@/media/files/cache-names';
import { streamDownloadFile } from '@/media/files/file-service';
import { keepFile } from '@/media/files/keep-file';
import { files } from '@/device/files';
import { MinioImageCancelledError } from './cancelled';

/** Delays before the second and the third attempt. */
const RETRY_DELAYS_MS = [500, 1500];

const stopIfAborted = (signal: AbortSignal) => {
  if (signal.aborted) throw new MinioImageCancelledError();
};

const pause = (duration: number, signal: AbortSignal) =>
  new Promise<void>((resolve, reject) => {
    const stop = () => {
      clearTimeout(timer);
      reject(new MinioImageCancelledError());
    };
    const timer = setTimeout(() => {
      signal.removeEventListener('abort', stop);
      resolve();
    }, duration);
    signal.addEventListener('abort', stop, { once: true });
  });

const reasonOf = (failure: unknown) => {
  if (failure === null || typeof failure !== 'object') return String(failure || '未知错误');
  const { msg, message, status } = failure as { msg?: string; message?: string; status?: number };
  return msg || message || (status ? `HTTP ${status}` : '未知错误');
};

/** Downloads a stored image, with up to two retries. */
const download = async (url: string, name: string, signal: AbortSignal) => {
  for (let attempt = 0; ; attempt += 1) {
    stopIfAborted(signal);
    const [error, response] = await streamDownloadFile(url, signal);
    stopIfAborted(signal);
    const address = await keepFile(response, { name, url, noun: '图片' });
    if (address) return address;
    stopIfAborted(signal);

    const duration = RETRY_DELAYS_MS[attempt];
    if (duration === undefined) {
      const reason = error ? reasonOf(error) : '图片接口返回的不是有效二进制数据';
      throw new Error(`MinIO 图片接口失败：${reason}`);
    }
    await pause(duration, signal);
  }
};

/** Returns the address of a stored image in the file cache, and downloads it first if needed. */
export const loadPicture = async (url: string, signal: AbortSignal) => {
  const name = pictureFileName(url);
  return (await files.find(name)) ?? download(url, name, signal);
};
