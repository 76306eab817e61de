const MODULUS = 2_147_483_647;

const hashOf = (url: string) => {
  let hash = 0;
  for (let place = 0; place < url.length; place += 1) {
    hash = (hash * 31 + url.charCodeAt(place)) % MODULUS;
  }
  return hash.toString(36);
};

const PICTURE_TYPES = ['jpg', 'jpeg', 'png', 'webp', 'gif', 'heic'];

/** Removes the query and the fragment from a URL. */
export const withoutQuery = (url: string) => url.split(/[?#]/, 1)[0] ?? '';

/** Prefix of cached images and documents. */
export const CACHE_PREFIX = 'minio-';

/** Prefix of cached videos. */
export const VIDEO_PREFIX = 'video-';

/** File name of an image in the cache directory. */
export const pictureFileName = (url: string) => {
  const ending = /\.([a-z\d]+)$/i.exec(withoutQuery(url))?.[1]?.toLowerCase() ?? '';
  return `${CACHE_PREFIX}image-${hashOf(url)}.${PICTURE_TYPES.includes(ending) ? ending : 'img'}`;
};

/** File name of a document in the cache directory. */
export const documentFileName = (url: string, extension: string) =>
  `${CACHE_PREFIX}${hashOf(url)}.${extension.replace('.', '').toLowerCase()}`;
