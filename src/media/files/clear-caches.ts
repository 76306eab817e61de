import { Image } from 'expo-image';
import { files } from '@/device/files';
import { imageCache } from '@/media/images/image-cache';
import { CACHE_PREFIX, VIDEO_PREFIX } from './cache-names';

/** Forgets all pictures, videos and documents that were downloaded, also what was kept of them for drawing. */
export const clearFileCaches = async () => {
  imageCache.clear();
  await Promise.all([
    files.clear(CACHE_PREFIX),
    files.clear(VIDEO_PREFIX),
    Image.clearMemoryCache(),
    Image.clearDiskCache(),
  ]);
};
