import { setTimeout as wait } from 'node:timers/promises';
import { printWelcome } from './greeting';
import { APP_PORT, ensurePortFree, PLATFORM_PORT } from './port';
import { Problem } from './problem';
import { runTool } from './tools';

const APP = `http://localhost:${APP_PORT}`;

/** Requests the app's bundle, as Expo only builds it on the first request. */
const buildApp = async () => {
  const page = await fetch(APP).catch(() => undefined);
  if (!page) {
    await wait(200);
    return buildApp();
  }
  const [, script = ''] = /<script src="([^"]+)"/.exec(await page.text()) ?? [];
  await (await fetch(APP + script)).arrayBuffer();
};

/** Serves the app and the local platform, both with reload on save. */
export default async function dev() {
  await ensurePortFree(PLATFORM_PORT);
  await ensurePortFree(APP_PORT);
  console.log('Building the app …');
  void buildApp().then(() => printWelcome(`${APP}/?server=http://localhost:${PLATFORM_PORT}`));
  const ended = await Promise.race([
    runTool('tsx', ['watch', '--clear-screen=false', 'scripts/run.js', 'platform'], { live: true }),
    runTool('expo', ['start', '--localhost', '--port', String(APP_PORT)], {
      live: true,
      // headless mode does not download a debugger
      env: { EXPO_PUBLIC_DEVELOPMENT: '1', EXPO_OFFLINE: '1', EXPO_UNSTABLE_HEADLESS: '1' },
    }),
  ]);
  if (!ended.passed) throw new Problem('The development server stopped. See the output above.');
}
