import fs from 'node:fs';
import path from 'node:path';
import type { AppOptions } from '../platform/app';
import { startPlatform } from '../platform/server';
import { APP_PORT, ensurePortFree, PLATFORM_HOST, PLATFORM_PORT } from './port';
import { ROOT } from './tools';

const LOGINS = path.join(ROOT, 'build/logins.json');

/** Starts the local platform for manual use, with a way to open the app. Logins survive a restart. */
export const servePlatform = async (app: Pick<AppOptions, 'web' | 'devServer'>) => {
  await ensurePortFree(PLATFORM_PORT);
  const { control } = await startPlatform({
    port: PLATFORM_PORT,
    host: PLATFORM_HOST,
    autoReply: true,
    ...app,
  });
  if (fs.existsSync(LOGINS)) control.restoreLogins(JSON.parse(fs.readFileSync(LOGINS, 'utf8')));
  fs.mkdirSync(path.dirname(LOGINS), { recursive: true });
  process.on('exit', () => fs.writeFileSync(LOGINS, JSON.stringify(control.logins())));
};

/** Runs beside the app's development server. */
export default async function platform() {
  await servePlatform({ devServer: `http://localhost:${APP_PORT}` });
}
