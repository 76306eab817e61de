import { withoutQuery } from './cache-names';

const endsIn = (ending: string) => (path: unknown) =>
  typeof path === 'string' && withoutQuery(path).toLowerCase().endsWith(ending);

export const isPDF = endsIn('.pdf');

export const isVideo = endsIn('.mp4');

/** Whether an image must be downloaded through the file service. All other URLs are displayed directly. */
export const isServicePicture = (path: string) =>
  /^https?:\/\//.test(path) && path.includes('/web-images/');
