import { withoutQuery } from './cache-names';

const endsIn = (ending: string) => (path: unknown) =>
  typeof path === 'string' && withoutQuery(path).toLowerCase().endsWith(ending);

export const isPDF = endsIn('.pdf');

export const isVideo = endsIn('.mp4');

/** A picture that only the file service hands out. Every other address is shown as it is. */
export const isServicePicture = (path: string) =>
  /^https?:\/\//.test(path) && path.includes('/web-images/');
