import { log } from '@/core/log';
import type { ApiResult } from '@/core/request/result';
import { fetchStaticFile } from '@/core/static-files';
import { isObject } from '@/core/type-guards';

/** A product that the platform shows, as its file tells of it. */
export type ProductListEntry = {
  /** A number or a text: projects are found by exactly this. */
  id: string | number;
  assetCode: string;
  name: string;
  /** Stored picture. */
  icon: string;
  projectIntro?: string;
};

const isEntry = (value: unknown): value is ProductListEntry =>
  isObject(value) && 'id' in value && 'assetCode' in value;

/** Rows that are none are passed over. */
export const getTickerList = async (): Promise<ApiResult<ProductListEntry[]>> => {
  try {
    const list = await fetchStaticFile('/app-permissions/list.json');
    if (!Array.isArray(list)) throw new Error('The list of products is no list');
    return [null, list.filter(isEntry)];
  } catch (problem) {
    log('The list of products could not be read', problem);
    return [{ code: 0, msg: '' }, undefined];
  }
};
