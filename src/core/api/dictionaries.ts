import { request } from '@/core/request/request';
import { result } from '@/core/request/result';

/** Entry of a server dictionary: a code with its label and colour name. */
export type DictServerItem = {
  itemValue: number | string;
  itemName: string | null;
  displayColor?: string | null;
  [field: string]: unknown;
};

export type Dictionary = { systemDictItemDtoList?: DictServerItem[] | null };

export const getDictDetailByDictCode = (dictCode: string) =>
  result(request.get<Dictionary>('/system/dict/getDictDetailByDictCode', { dictCode }));

export const getDictListByDictCode = (dictCodes: readonly string[]) =>
  result(
    request.get<(Dictionary & { dictCode: string })[]>('/system/dict/getDictListByDictCode', {
      dictCode: dictCodes.join(','),
    }),
  );
