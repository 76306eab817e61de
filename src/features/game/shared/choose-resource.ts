import type { CompressionSupport } from '@/core/stores/device';
import type { GameResource } from '../api';

/** Best compression that the device supports. */
export const bestFormat = (support: CompressionSupport | null): GameResource['compressFormat'] => {
  if (support?.brotli) return 'brotli';
  return support?.gzip ? 'gzip' : 'none';
};

/** Build of a game that suits the device, or else the first one. */
export const chooseResource = (
  resources: readonly GameResource[] | null | undefined,
  support: CompressionSupport | null,
) =>
  resources?.find(resource => resource?.compressFormat === bestFormat(support)) ??
  resources?.find(Boolean);
