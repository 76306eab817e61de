import { log } from '@/core/log';
import type { ApiResult } from '@/core/request/result';
import { fetchStaticFile } from '@/core/static-files';
import { isObject } from '@/core/type-guards';

/** Entry of the product list. */
export type ProductListEntry = {
  /** Number or string. It has to be passed on unchanged to find the project. */
  id: string | number;
  assetCode: string;
  name: string;
  /** Path of the icon in the file service. */
  icon: string;
  projectIntro?: string;
};

const isEntry = (value: unknown): value is ProductListEntry =>
  isObject(value) && 'id' in value && 'assetCode' in value;

/** Loads the product list and skips invalid entries. */
export const getTickerList = async (): Promise<ApiResult<ProductListEntry[]>> => {
  try {
    const list = await fetchStaticFile('/app-permissions/list.json');
    if (!Array.isArray(list)) throw new Error('The product list is not an array');
    return [null, list.filter(isEntry)];
  } catch (problem) {
    log('The product list could not be loaded', problem);
    return [{ code: 0, msg: '' }, undefined];
  }
};
