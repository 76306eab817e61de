import { startPlatform } from '../platform/server';
import { greet } from './greeting';
import { needPort, PLATFORM_PORT } from './port';
import { buildWeb } from './web-build';

/** Builds the browser app when its sources have changed, and serves it with the local platform behind it. */
export default async function start() {
  await needPort(PLATFORM_PORT);
  const web = await buildWeb();
  const { address } = await startPlatform({ port: PLATFORM_PORT, web, quiet: true });
  greet(address);
}
