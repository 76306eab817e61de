import { log } from '@/core/log';
import { files } from '@/device/files';
import type { PickedFile } from '@/device/types/files';

const MEGABYTE = 1024 * 1024;

/** Size of a picked file in bytes, or 0 if unknown. */
export const sizeOf = async ({ size, uri }: PickedFile) => {
  if (size) return size;
  try {
    return await files.size(uri);
  } catch (error) {
    log('Failed to read the size of a picked file', error);
    return 0;
  }
};

/** Error message for a file that is too large or of unknown size. `limit` is in megabytes. */
export const sizeProblem = (size: number, limit: number, kind = '文件') => {
  if (size > limit * MEGABYTE) return `${kind}大小不能超过 ${limit}MB`;
  if (!size) return `无法获取${kind}大小，请重试`;
  return undefined;
};
