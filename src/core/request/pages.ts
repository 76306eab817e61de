/** Paging fields of a request. */
export type PageQuery = {
  /** Number of the page, starting at 1. */
  current: number;
  size: number;
};

/** Records of a page, without malformed ones. */
export const recordsOf = <Item extends object>(
  data: { records?: readonly (Item | null)[] | null } | null | undefined,
): Item[] =>
  Array.isArray(data?.records) ? data.records.filter(one => one && typeof one === 'object') : [];

/** Page of records, as returned in `data`. */
export type PageResult<Item> = {
  records: Item[];
  total: number;
  pages: number;
  current: number;
  size: number;
};
