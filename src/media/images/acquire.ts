import { settings } from '@/core/settings';
import { files } from '@/device/files';
import { pictureFileName } from '@/media/files/cache-names';
import { imageCache } from './image-cache';
import { loadPicture } from './load-picture';
import { SharedDownloads, type PictureHandle } from './shared-downloads';

/** Pictures in the platform's own object storage need no token: they are shown from their address. */
export const isOssImageUrl = (url: string) =>
  url.toLowerCase().startsWith(`https://${settings.objectStorage.hostPrefix}`.toLowerCase());

const downloads = new SharedDownloads(async (url, signal) => {
  const address = await loadPicture(url, signal);
  imageCache.set(url, address);
  return address;
});

/** Files of this device, and pictures that are their own address. */
const isLocal = (url: string) => /^(file|content|blob|data):/i.test(url);

/** The address that shows a picture, where it is known without a download. */
export const knownAddress = (url: string) =>
  isLocal(url) || isOssImageUrl(url) ? url : imageCache.get(url);

/** Drops what was kept of a stored image, such as a file that holds no picture: the next one who asks gets it anew. */
export const forgetMinioImage = async (url: string) => {
  imageCache.delete(url);
  await files.clear(pictureFileName(url));
};

/** Turns a stored image into an address to show. Release it when the picture is no longer on show. */
export const acquireMinioImage = (url: string): PictureHandle => {
  const address = knownAddress(url);
  if (address === undefined) return downloads.acquire(url);
  return { promise: Promise.resolve(address), release: () => {} };
};

/** For whoever keeps a picture for good. */
export const loadMinioImage = (url: string) => acquireMinioImage(url).promise;
