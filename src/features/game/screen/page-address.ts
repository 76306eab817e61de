import { APP_ENV, GAME_WEBVIEW_URL } from '@/core/environments';
import type { CompressionSupport } from '@/core/stores/device';
import { bestFormat } from '../shared/choose-resource';

/** Environments that host one build for each compression format. */
const ENVIRONMENTS_WITH_BUILDS: readonly string[] = ['qvstage', 'preprod', 'prod'];

/** URL of the game page: `externalUrl`, or the build of the default game that suits the device. */
export const pageAddress = (
  externalUrl: string | undefined,
  support: CompressionSupport | null,
) => {
  if (externalUrl) return externalUrl;
  if (!ENVIRONMENTS_WITH_BUILDS.includes(APP_ENV)) return GAME_WEBVIEW_URL;
  return GAME_WEBVIEW_URL.replace('/pellorun_gzip/', `/pellorun_${bestFormat(support)}/`);
};
