import type { StoredFile } from './files';

const cache = new Map<string, StoredFile>();

/** Caches generated images by name, for all platforms in this process. */
export const drawOnce = (name: string, draw: () => StoredFile): StoredFile => {
  const image = cache.get(name) ?? draw();
  cache.set(name, image);
  return image;
};
