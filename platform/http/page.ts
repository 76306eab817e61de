import type { PageResult } from '@/core/request/pages';
import type { Call } from './call';

/**
 * Returns the requested page of a list. The app stops loading when a page is shorter than
 * requested.
 */
export const pageOf = <Item>(call: Call, all: readonly Item[]): PageResult<Item> => {
  const current = call.number('current');
  const size = call.number('size');
  return {
    records: all.slice((current - 1) * size, current * size),
    total: all.length,
    pages: Math.ceil(all.length / size),
    current,
    size,
  };
};
