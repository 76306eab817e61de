import { Image } from 'expo-image';
import { files } from '@/device/files';
import { imageCache } from '@/media/images/image-cache';
import { CACHE_PREFIX, VIDEO_PREFIX } from './cache-names';

/** Deletes all downloaded images, videos and documents, and the image library's own caches. */
export const clearFileCaches = async () => {
  imageCache.clear();
  await Promise.all([
    files.clear(CACHE_PREFIX),
    files.clear(VIDEO_PREFIX),
    Image.clearMemoryCache(),
    Image.clearDiskCache(),
  ]);
};
