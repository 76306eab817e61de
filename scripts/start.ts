import { printWelcome } from './greeting';
import { servePlatform } from './platform';
import { ensurePortFree, PLATFORM_PORT } from './port';
import { buildWeb } from './web-build';

/**
 * Builds the browser app if its sources have changed, and serves it together with the local
 * platform.
 */
export default async function start() {
  // checked before the build, which takes longer
  await ensurePortFree(PLATFORM_PORT);
  await servePlatform({ web: await buildWeb() });
  printWelcome();
}
