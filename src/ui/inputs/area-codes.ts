import { getAreaCodes } from '@/core/api/codes';
import { EXPIRY_TIME, PersistStorageWithExpiry } from '@/core/storage';

/** Selectable calling code of a phone field. */
export type AreaCode = { key: number; name: string; desc: string };

const CACHE_KEY = 'area_codes_cache';

/** Region names that are the same in every language of the app. */
export const REGIONS: Readonly<Record<number, string>> = {
  86: '中国',
  852: '中国香港',
  65: '新加坡',
};

export const areaCode = (key: number, desc: string): AreaCode => ({
  key,
  name: `+${key}(${desc})`,
  desc,
});

/**
 * Loads the calling codes and caches them for ten minutes. All phone fields share the cache, so the
 * filter of the first caller applies to all of them until it expires.
 */
export const loadAreaCodes = async (
  isOffered: (code: AreaCode) => boolean = () => true,
): Promise<AreaCode[]> => {
  const known = await PersistStorageWithExpiry.getItem<AreaCode[]>(CACHE_KEY);
  if (known?.length) return known;
  const [, regions] = await getAreaCodes();
  if (!regions) return [];
  const codes = Object.entries(regions)
    .map(([key, region]) => areaCode(Number(key), REGIONS[Number(key)] ?? region))
    .filter(isOffered);
  await PersistStorageWithExpiry.setItem(CACHE_KEY, codes, 10 * EXPIRY_TIME.MINUTE).catch(reason =>
    console.warn('The calling codes could not be stored:', reason),
  );
  return codes;
};
