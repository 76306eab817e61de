import fs from 'node:fs';
import path from 'node:path';
import { startPlatform } from '../platform/server';
import { ensurePortFree, PLATFORM_PORT } from './port';
import { ROOT } from './tools';

const LOGINS = path.join(ROOT, 'build/logins.json');

/**
 * Starts the local platform for manual use, optionally with a folder to serve the app from. Logins
 * survive a restart.
 */
export const servePlatform = async (web?: string) => {
  await ensurePortFree(PLATFORM_PORT);
  const { address, control } = await startPlatform({ port: PLATFORM_PORT, web, autoReply: true });
  if (fs.existsSync(LOGINS)) control.restoreLogins(JSON.parse(fs.readFileSync(LOGINS, 'utf8')));
  process.on('exit', () => fs.writeFileSync(LOGINS, JSON.stringify(control.logins())));
  return address;
};

/** Runs without the app, which the development server serves. */
export default async function platform() {
  await servePlatform();
}
