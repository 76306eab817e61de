import type { RequestFailure } from '@/core/request/result';

export const SUCCESS = 200;

/** What the server said; an answer that says yes, and then nothing, gives no reason. */
export const reasonOf = ({ code, msg }: RequestFailure) => (code !== SUCCESS && msg) || undefined;
