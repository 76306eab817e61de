import type { PageResult } from '@/core/request/pages';
import type { ApiResult, RequestFailure } from '@/core/request/result';

/** Function that requests one page from the server. */
export type PagedListApi<Query, Data> = (query: Query) => Promise<ApiResult<Data>>;

export type RowOf<Data> = Data extends { records: readonly (infer Row extends object)[] }
  ? Row
  : never;

type Paging = 'current' | 'size' | 'pageNum' | 'pageSize';

/** Fields of a query other than the page number and size. */
type Filters<Query> = Omit<NoInfer<Query>, Paging>;

/** `params` is required if the query has required fields other than the paging ones. */
type Params<Query> =
  object extends Filters<Query>
    ? { /** The list reloads when their content changes. */ params?: Filters<Query> }
    : { params: Filters<Query> };

/** Props of a paged list that describe its requests. */
export type SourceProps<Query, Data, Row> = Params<Query> & {
  api: PagedListApi<Query, Data>;
  /** Set it to false if a single request without paging fields returns the whole list. */
  pagination?: boolean;
  /** Query field of the page number. Default: "current". */
  pageField?: string;
  /** Query field of the page size. Default: "size". */
  sizeField?: string;
  /** Default: 20. A page with fewer rows is the last one, unless the list is `counted`. */
  pageSize?: number;
  /** Field with the unique id of a row. Default: "id". */
  keyName?: keyof NoInfer<Row> & string;
};

/** Normalised `SourceProps`, independent of the query's type. */
export type Source<Row> = {
  /** Serialised filters. The list reloads when they change. */
  filters: string;
  paged: boolean;
  pageSize: number;
  keyName: string;
  /** Drops rows of later pages that are already in the list. */
  distinct: boolean;
  fetchPage: (page: number) => Promise<PageResponse<Row>>;
  /** Called before the request when the user reloads the list. */
  onRefresh?: () => void;
  /** Called with the rows of the first load and of each refresh. */
  onFirstPage?: (rows: Row[]) => void;
  /** Called with the rows of each further page. */
  onNextPage?: (rows: Row[]) => void;
};

export type Page<Row> = {
  rows: Row[];
  /** Number of rows that the server sent, including malformed ones that were dropped. */
  size?: number;
  /** The server reported this page as the last one. */
  isLast?: boolean;
  failure?: undefined;
};

export type PageResponse<Row> = Page<Row> | { failure: RequestFailure };

const resolveList = (data: unknown) =>
  (data as Partial<PageResult<unknown>> | null | undefined)?.records ?? [];

type ListProps<Query, Data, Row> = SourceProps<Query, Data, Row> & {
  resolveData?: (data: Data) => Row[] | Promise<Row[]>;
};

type Rules<Row> = Pick<Source<Row>, 'distinct' | 'onRefresh' | 'onFirstPage' | 'onNextPage'> & {
  /** Trusts the number of pages in the response: a full page may be the last one, and a short one may not. */
  counted?: boolean;
};

export const sourceOf = <Query, Data, Row>(
  props: ListProps<Query, Data, Row>,
  { counted, ...rules }: Rules<Row>,
): Source<Row> => {
  const { api, params, pagination = true, pageSize = 20, keyName = 'id' } = props;
  const { pageField = 'current', sizeField = 'size', resolveData = resolveList } = props;
  return {
    ...rules,
    filters: JSON.stringify(params) ?? '',
    paged: pagination,
    pageSize,
    keyName,
    fetchPage: async page => {
      const paging = pagination && { [pageField]: page, [sizeField]: pageSize };
      const [failure, data] = await api({ ...params, ...paging } as Query);
      if (failure) return { failure };
      const rows: unknown = await resolveData(data);
      if (!Array.isArray(rows)) throw new Error('The response contains no list.');
      // drops malformed rows, so that the others are still shown
      const valid = rows.filter(row => row !== null && typeof row === 'object') as Row[];
      const { pages } = (data ?? {}) as Partial<PageResult<unknown>>;
      // the server may filter rows out of a page: if it reports further pages, a short page counts as full
      const size = counted && page < Number(pages) ? pageSize : rows.length;
      return { rows: valid, size, isLast: counted && page >= Number(pages) };
    },
  };
};
