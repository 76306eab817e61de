import type { PageResult } from '@/core/request/pages';
import type { ApiResult, RequestFailure } from '@/core/request/result';

/** A paged function of a feature's server interface, or a screen's own wrapper of one. */
export type PagedListApi<Query, Data> = (query: Query) => Promise<ApiResult<Data>>;

export type RowOf<Data> = Data extends { records: readonly (infer Row extends object)[] }
  ? Row
  : never;

type Paging = 'current' | 'size' | 'pageNum' | 'pageSize';

/** What a query holds beside the page asked for. */
type Filters<Query> = Omit<NoInfer<Query>, Paging>;

/** Filters that the server interface wants must be given; the others may be left out. */
type Params<Query> =
  object extends Filters<Query>
    ? { /** A change of their content reloads the list. */ params?: Filters<Query> }
    : { params: Filters<Query> };

/** Where the rows of a paged list come from. */
export type SourceProps<Query, Data, Row> = Params<Query> & {
  api: PagedListApi<Query, Data>;
  /** False: one request without paging fields brings the whole list. */
  pagination?: boolean;
  /** Name of the query's field for the number of the page; "current" by default. */
  pageField?: string;
  /** Name of the query's field for the rows of a page; "size" by default. */
  sizeField?: string;
  /** 20 by default. A shorter page ends the list, so the server must never send less than it has. */
  pageSize?: number;
  /** The field that identifies a row; "id" by default. */
  keyName?: keyof NoInfer<Row> & string;
};

/** The same for the paging itself, which needs to know no types of a query. */
export type Source<Row> = {
  /** The filters as text: other words, another list. */
  filters: string;
  paged: boolean;
  pageSize: number;
  keyName: string;
  /** Rows of a later page that are already listed are left out. */
  distinct: boolean;
  ask: (page: number) => Promise<Answer<Row>>;
  /** Called when the user has the list read again, before its request. */
  onRefresh?: () => void;
  /** Told the rows of the first load and of each refresh. */
  onFirstPage?: (rows: Row[]) => void;
  /** Told the rows of each further page. */
  onNextPage?: (rows: Row[]) => void;
};

export type Page<Row> = {
  rows: Row[];
  /** Odd rows are left out, and yet belong to the page: they count too. */
  size?: number;
  /** The answer says that none follows. */
  isLast?: boolean;
  failure?: undefined;
};

export type Answer<Row> = Page<Row> | { failure: RequestFailure };

/** The rows of a page. */
const resolveList = (data: unknown) =>
  (data as Partial<PageResult<unknown>> | null | undefined)?.records ?? [];

type Given<Query, Data, Row> = SourceProps<Query, Data, Row> & {
  resolveData?: (data: Data) => Row[] | Promise<Row[]>;
};

type Rules<Row> = Pick<Source<Row>, 'distinct' | 'onRefresh' | 'onFirstPage' | 'onNextPage'> & {
  /** The answer's number of pages ends the list, too: after a full last page nothing is asked for. */
  counted?: boolean;
};

export const sourceOf = <Query, Data, Row>(
  given: Given<Query, Data, Row>,
  { counted, ...rules }: Rules<Row>,
): Source<Row> => {
  const { api, params, pagination = true, pageSize = 20, keyName = 'id' } = given;
  const { pageField = 'current', sizeField = 'size', resolveData = resolveList } = given;
  return {
    ...rules,
    filters: JSON.stringify(params) ?? '',
    paged: pagination,
    pageSize,
    keyName,
    ask: async page => {
      const paging = pagination && { [pageField]: page, [sizeField]: pageSize };
      const [failure, data] = await api({ ...params, ...paging } as Query);
      if (failure) return { failure };
      const rows: unknown = await resolveData(data);
      if (!Array.isArray(rows)) throw new Error('The answer holds no list.');
      // an odd row must not take the others with it
      const whole = rows.filter(row => row !== null && typeof row === 'object') as Row[];
      const { pages } = (data ?? {}) as Partial<PageResult<unknown>>;
      // where the answer says that more follow, a short page is a whole one from which some were withheld
      const size = counted && page < Number(pages) ? pageSize : rows.length;
      return { rows: whole, size, isLast: counted && page >= Number(pages) };
    },
  };
};
