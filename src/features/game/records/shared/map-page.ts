import type { PageResult } from '@/core/request/pages';
import type { ApiResult } from '@/core/request/result';

/** Converts the records of a page response to list rows and skips invalid records. */
export const mapPage = <Item extends object, Row>(
  [error, page]: ApiResult<PageResult<Item> | null>,
  toRows: (records: Item[]) => Row[],
): ApiResult<{ records: Row[] }> => {
  if (error) return [error, undefined];
  const records = (page?.records ?? []).filter(record => record && typeof record === 'object');
  return [null, { records: toRows(records) }];
};
