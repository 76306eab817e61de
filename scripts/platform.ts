import { startPlatform } from '../platform/server';
import { PLATFORM_PORT } from './port';

/** The local platform alone, for an app that is served elsewhere. */
export default async function platform() {
  await startPlatform({ port: PLATFORM_PORT, quiet: true });
}
