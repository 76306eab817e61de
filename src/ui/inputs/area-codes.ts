import { getAreaCodes } from '@/core/api/codes';
import { EXPIRY_TIME, PersistStorageWithExpiry } from '@/core/storage';

/** A calling code that a phone field offers. */
export type AreaCode = { key: number; name: string; desc: string };

const CACHE_KEY = 'area_codes_cache';

/** These regions have the same name in every language. */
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
 * The calling codes of the server, remembered for ten minutes. All phone fields share what is
 * remembered: whoever asks first decides what they offer until then.
 */
export const loadAreaCodes = async (
  offered: (code: AreaCode) => boolean = () => true,
): Promise<AreaCode[]> => {
  const known = await PersistStorageWithExpiry.getItem<AreaCode[]>(CACHE_KEY);
  if (known?.length) return known;
  const [, regions] = await getAreaCodes();
  if (!regions) return [];
  const codes = Object.entries(regions)
    .map(([key, region]) => areaCode(Number(key), REGIONS[Number(key)] ?? region))
    .filter(offered);
  await PersistStorageWithExpiry.setItem(CACHE_KEY, codes, 10 * EXPIRY_TIME.MINUTE).catch(reason =>
    console.warn('The calling codes could not be stored:', reason),
  );
  return codes;
};
