import { greet } from './greeting';
import { servePlatform } from './platform';
import { needPort, PLATFORM_PORT } from './port';
import { buildWeb } from './web-build';

/** Builds the browser app when its sources have changed, and serves it with the local platform behind it. */
export default async function start() {
  // before the build, which takes longer
  await needPort(PLATFORM_PORT);
  greet(await servePlatform(await buildWeb()));
}
