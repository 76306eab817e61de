import { APP_ENV, GAME_WEBVIEW_URL } from '@/core/environments';
import type { CompressionSupport } from '@/core/stores/device';

/** Here the game is offered in several builds, side by side. */
const WITH_BUILDS: readonly string[] = ['qvstage', 'preprod', 'prod'];

const buildFor = (support: CompressionSupport | null) => {
  if (support?.brotli) return 'brotli';
  return support?.gzip ? 'gzip' : 'none';
};

/** The game's page: the given one, or the build of the main game that suits the device. */
export const pageAddress = (
  externalUrl: string | undefined,
  support: CompressionSupport | null,
) => {
  if (externalUrl) return externalUrl;
  if (!WITH_BUILDS.includes(APP_ENV)) return GAME_WEBVIEW_URL;
  return GAME_WEBVIEW_URL.replace('/pellorun_gzip/', `/pellorun_${buildFor(support)}/`);
};
