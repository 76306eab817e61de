import { keyValueStorage } from '@/device/storage';
import { storefront } from '@/device/storefront';
import { system } from '@/device/system';

const REGION = 'IOS_STOREFRONT_REGION';
const SINGAPORE = 'SGP';

const STOREFRONT_TIMEOUT_MS = 3000;

const queryStorefront = async () => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<never>((_, reject) => {
    timer = setTimeout(
      () => reject(new Error('App Store request timed out')),
      STOREFRONT_TIMEOUT_MS,
    );
  });
  try {
    return await Promise.race([storefront.query(), timeout]);
  } finally {
    clearTimeout(timer);
    storefront.close().catch(() => {});
  }
};

const detectRegion = async () => {
  try {
    const region = await queryStorefront();
    console.log('[ENV] iOS Storefront detected:', region);
    if (region === SINGAPORE) globalThis.RUNTIME_ENV = 'singapore';
    keyValueStorage.setItem(REGION, region || 'OTHER');
  } catch (error) {
    console.warn('[ENV] Failed to detect iOS storefront:', error);
  }
};

/**
 * Selects the overseas edition on iOS if the user's App Store region is Singapore, which is then stored for good.
 * Call it before any module that reads the environment is loaded. It only returns a promise if the App Store
 * must be queried.
 */
export const selectEdition = (): Promise<void> | undefined => {
  if (system.os !== 'ios') return undefined;
  try {
    if (keyValueStorage.getItem(REGION) !== SINGAPORE) return detectRegion();
    globalThis.RUNTIME_ENV = 'singapore';
  } catch (error) {
    console.error('[ENV] Failed to load runtime env:', error);
  }
  return undefined;
};
