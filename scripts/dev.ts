import { setTimeout as wait } from 'node:timers/promises';
import { printWelcome } from './greeting';
import { ADDRESS, APP_PORT, ensurePortFree, PLATFORM_PORT } from './port';
import { Problem } from './problem';
import { runTool } from './tools';

/** The page names the app's first bundle, which names the second. */
const BUNDLES = [/"(\/index\.ts\.bundle[^"]+)"/, /"(\/src\/startup\/App\.bundle[^"]+)"/];

/** Requests the app as a browser does, since Expo only builds it on request. */
const buildApp = async (): Promise<void> => {
  try {
    const page = await fetch(ADDRESS);
    let text = await page.text();
    for (const bundle of BUNDLES) {
      const [, path = ''] = bundle.exec(text) ?? [];
      text = await (await fetch(new URL(path, page.url))).text();
    }
  } catch {
    // the servers are still starting
    await wait(200);
    await buildApp();
  }
};

/** Serves the app and the local platform, both with reload on save. */
export default async function dev() {
  await ensurePortFree(PLATFORM_PORT);
  await ensurePortFree(APP_PORT);
  console.log('Building the app …');
  void buildApp().then(printWelcome);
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
