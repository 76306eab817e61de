import { simpleHash } from '@/core/formats/hash';
import { VIDEO_PREFIX } from '@/media/files/cache-names';

/** File name of a video in the cache. */
export const videoFileName = (url: string) => {
  const [, ending = ''] = /\.([^.?]*)[^.]*$/.exec(url) ?? [];
  return `${VIDEO_PREFIX}${simpleHash(url)}.${/^[a-z\d]+$/i.test(ending) ? ending : 'mp4'}`;
};
