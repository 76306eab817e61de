import type { PageResult } from '@/core/request/pages';
import type { Call } from './call';

/** The page that a call asks for, of the size that it wants: a shorter page ends the app's lists. */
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
