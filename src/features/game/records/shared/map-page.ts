import type { PageResult } from '@/core/request/pages';
import type { ApiResult } from '@/core/request/result';

/** An answer with its records as rows of a list. An odd record does not take the others with it. */
export const mapPage = <Item extends object, Row>(
  [error, page]: ApiResult<PageResult<Item> | null>,
  toRows: (records: Item[]) => Row[],
): ApiResult<{ records: Row[] }> => {
  if (error) return [error, undefined];
  const records = (page?.records ?? []).filter(record => record && typeof record === 'object');
  return [null, { records: toRows(records) }];
};
