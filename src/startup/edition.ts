import { keyValueStorage } from '@/device/storage';
import { storefront } from '@/device/storefront';
import { system } from '@/device/system';

const REGION = 'IOS_STOREFRONT_REGION';
const SINGAPORE = 'SGP';

/** Longer than this nobody waits for the App Store. */
const STOREFRONT_TIMEOUT_MS = 3000;

const askStorefront = async () => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(
      () => reject(new Error('The App Store did not answer')),
      STOREFRONT_TIMEOUT_MS,
    );
  });
  try {
    return await Promise.race([storefront.query(), late]);
  } finally {
    clearTimeout(timer);
    storefront.close().catch(() => {});
  }
};

const detectRegion = async () => {
  try {
    const region = await askStorefront();
    console.log('[ENV] iOS Storefront detected:', region);
    if (region === SINGAPORE) globalThis.RUNTIME_ENV = 'singapore';
    keyValueStorage.setItem(REGION, region || 'OTHER');
  } catch (error) {
    console.warn('[ENV] Failed to detect iOS storefront:', error);
  }
};

/**
 * On iOS the App Store decides on the overseas edition: once a device has bought from Singapore, it stays
 * with it. This runs before any module that reads the environment is loaded. It is over at once, unless the
 * App Store must be asked.
 */
export const settleEdition = (): Promise<void> | undefined => {
  if (system.os !== 'ios') return undefined;
  try {
    if (keyValueStorage.getItem(REGION) !== SINGAPORE) return detectRegion();
    globalThis.RUNTIME_ENV = 'singapore';
  } catch (error) {
    console.error('[ENV] Failed to load runtime env:', error);
  }
  return undefined;
};
