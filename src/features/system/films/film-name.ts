import { FILM_PREFIX } from '@/media/files/cache-names';

/** A short name for a text: the same text has the same. */
export const simpleHash = (text: string) => {
  let hash = 0;
  for (let place = 0; place < text.length; place += 1) {
    hash = (Math.imul(31, hash) + text.charCodeAt(place)) | 0;
  }
  return Math.abs(hash).toString(36);
};

/** The name of a film in the cache. */
export const filmFileName = (url: string) => {
  const [, ending = ''] = /\.([^.?]*)[^.]*$/.exec(url) ?? [];
  return `${FILM_PREFIX}${simpleHash(url)}.${/^[a-z\d]+$/i.test(ending) ? ending : 'mp4'}`;
};
