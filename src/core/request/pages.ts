/** What a paged call sends beside its filters. */
export type PageQuery = {
  /** From 1. */
  current: number;
  size: number;
};

/** One page of records, as `data` of the answer. */
export type PageResult<Item> = {
  records: Item[];
  total: number;
  pages: number;
  current: number;
  size: number;
};
