import { log } from '@/core/log';
import { files } from '@/device/files';
import type { PickedFile } from '@/device/types';

const MEGABYTE = 1024 * 1024;

/** The size that the picker tells, else the one that the file has; 0 when neither can be had. */
export const sizeOf = async ({ size, uri }: PickedFile) => {
  if (size) return size;
  try {
    return await files.size(uri);
  } catch (error) {
    log('The size of a picked file cannot be read', error);
    return 0;
  }
};

/** Why a file may not be uploaded; nothing when it may. `limit` counts megabytes. */
export const sizeProblem = (size: number, limit: number, kind = '文件') => {
  if (size > limit * MEGABYTE) return `${kind}大小不能超过 ${limit}MB`;
  if (!size) return `无法获取${kind}大小，请重试`;
  return undefined;
};
