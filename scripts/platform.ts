import fs from 'node:fs';
import path from 'node:path';
import { startPlatform } from '../platform/server';
import { needPort, PLATFORM_PORT } from './port';
import { ROOT } from './tools';

const LOGINS = path.join(ROOT, 'build/logins.json');

/** The local platform for people, with the app in a folder. Whoever is logged in stays so when it restarts. */
export const servePlatform = async (web?: string) => {
  await needPort(PLATFORM_PORT);
  const { address, control } = await startPlatform({ port: PLATFORM_PORT, web, friendly: true });
  if (fs.existsSync(LOGINS)) control.restoreLogins(JSON.parse(fs.readFileSync(LOGINS, 'utf8')));
  process.on('exit', () => fs.writeFileSync(LOGINS, JSON.stringify(control.logins())));
  return address;
};

/** Without the app, which is served elsewhere. */
export default async function platform() {
  await servePlatform();
}
