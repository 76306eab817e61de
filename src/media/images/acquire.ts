import { settings } from '@/core/settings';
import { files } from '@/device/files';
import { pictureFileName } from '@/media/files/cache-names';
import { imageCache } from './image-cache';
import { loadPicture } from './load-picture';
import { SharedDownloads, type PictureHandle } from './shared-downloads';

/** Whether an image is in the platform's object storage, from where it can be displayed without a token. */
export const isOssImageUrl = (url: string) =>
  url.toLowerCase().startsWith(`https://${settings.objectStorage.hostPrefix}`.toLowerCase());

const downloads = new SharedDownloads(async (url, signal) => {
  const address = await loadPicture(url, signal);
  imageCache.set(url, address);
  return address;
});

/** Whether a URL points to a file on this device or holds the image itself. */
const isLocal = (url: string) => /^(file|content|blob|data):/i.test(url);

/** The address to display an image from, if it needs no download. */
export const knownAddress = (url: string) =>
  isLocal(url) || isOssImageUrl(url) ? url : imageCache.get(url);

/** Removes an image from the caches, so that it is downloaded again, for example because its file is damaged. */
export const forgetMinioImage = async (url: string) => {
  imageCache.delete(url);
  await files.clear(pictureFileName(url));
};

/** Resolves a stored image to an address that can be displayed. Release the handle on unmount. */
export const acquireMinioImage = (url: string): PictureHandle => {
  const address = knownAddress(url);
  if (address === undefined) return downloads.acquire(url);
  return { promise: Promise.resolve(address), release: () => {} };
};

/** Like `acquireMinioImage`, but the download can't be cancelled. */
export const loadMinioImage = (url: string) => acquireMinioImage(url).promise;
