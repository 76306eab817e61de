import { files } from '@/device/files';
import { imageCache } from '@/media/images/image-cache';
import { CACHE_PREFIX } from './cache-names';

/** Forgets all pictures and documents that were downloaded. */
export const clearFileCaches = async () => {
  imageCache.clear();
  await files.clear(CACHE_PREFIX);
};
