import {
  getDictDetailByDictCode,
  getDictListByDictCode,
  type Dictionary,
  type DictServerItem,
} from '@/core/api/dictionaries';
import type { ApiResult } from '@/core/request/result';
import { useRequest, type RequestState } from './use-request';

export type DictItem = DictServerItem & { value: number; label: string; color: string };

/** Server fields for the value, label and colour of an item. */
type DictFields = { keyField: string; labelField: string; colorField: string };

const FIELDS: DictFields = {
  keyField: 'itemValue',
  labelField: 'itemName',
  colorField: 'displayColor',
};

const COLORS = new Map<unknown, string>([
  ['warning', '#e6a23c'],
  ['success', '#13deb9'],
  ['danger', '#ff4d4f'],
  ['primary', '#885BFF'],
  ['info', '#909399'],
]);
const OTHER_COLOR = '#409eff';

const readItems = (dictionary: Dictionary | undefined, fields: DictFields): DictItem[] => {
  try {
    return (dictionary?.systemDictItemDtoList ?? []).map(item => ({
      ...item,
      value: Number(item[fields.keyField]),
      label: String(item[fields.labelField] ?? ''),
      color: COLORS.get(item[fields.colorField]) ?? OTHER_COLOR,
    }));
  } catch (error) {
    // an invalid dictionary must not crash the screen, which also works without the labels
    console.warn('useSystemDict error:', error);
    return [];
  }
};

type Named = Dictionary & { dictCode: string };

/** Loads one or several dictionaries by their codes. */
const load = async (codes: string | readonly string[]): Promise<ApiResult<Named[]>> => {
  if (codes.length === 0) return [null, []];
  if (typeof codes !== 'string') return getDictListByDictCode(codes);
  const [error, dictionary] = await getDictDetailByDictCode(codes);
  return error ? [error, undefined] : [null, [{ ...dictionary, dictCode: codes }]];
};

type Result<Items> = {
  loading: boolean;
  dict: Items;
  /** Set if the request failed, to offer a reload. */
  failed?: RequestState<unknown>;
};

/**
 * Loads a dictionary from the server: codes with their labels and colours. For an array of dictionary codes,
 * `dict` holds one array of items for each, in the same order.
 */
export function useSystemDict(
  code: string | undefined,
  fields?: Partial<DictFields>,
): Result<DictItem[]>;
export function useSystemDict(
  codes: readonly string[],
  fields?: Partial<DictFields>,
): Result<DictItem[][]>;
export function useSystemDict(
  codes: string | readonly string[] = '',
  fields: Partial<DictFields> = {},
): Result<DictItem[] | DictItem[][]> {
  const request = useRequest(() => load(codes), [JSON.stringify(codes)]);
  const { data = [], error, loading } = request;
  const itemsOf = (code: string) => {
    const dictionary = error ? undefined : data?.find(({ dictCode }) => dictCode === code);
    return readItems(dictionary, { ...FIELDS, ...fields });
  };
  return {
    loading: loading && codes.length > 0,
    dict: typeof codes === 'string' ? itemsOf(codes) : codes.map(itemsOf),
    failed: error && request,
  };
}
