import { SUCCESS, type RequestFailure } from '@/core/request/result';

/** Error message for the user; undefined if a successful response lacks its data and nothing was changed. */
export const reasonOf = ({ code, msg, lacksData }: RequestFailure) =>
  ((code !== SUCCESS || lacksData) && msg) || undefined;
