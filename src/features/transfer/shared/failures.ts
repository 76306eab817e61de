import { SUCCESS, type RequestFailure } from '@/core/request/result';

/** Error message of the server; undefined for a successful response whose data are missing. */
export const reasonOf = ({ code, msg }: RequestFailure) => (code !== SUCCESS && msg) || undefined;
