import type { CompressionSupport } from '@/core/stores/device';
import type { GameResource } from '../api';

const wantedFormat = (support: CompressionSupport | null): GameResource['compressFormat'] => {
  if (support?.brotli) return 'brotli';
  return support?.gzip ? 'gzip' : 'none';
};

/** The build that suits the device; a game without it opens with the first that it has. */
export const chooseResource = (
  resources: readonly GameResource[] | null | undefined,
  support: CompressionSupport | null,
) =>
  resources?.find(resource => resource?.compressFormat === wantedFormat(support)) ??
  resources?.find(Boolean);
