import { setTimeout as wait } from 'node:timers/promises';
import { greet } from './greeting';
import { APP_PORT, needPort, PLATFORM_PORT } from './port';
import { Problem } from './problem';
import { runTool } from './tools';

const APP = `http://localhost:${APP_PORT}`;

/** The app is built when it is first asked for: here, so that nobody waits before an empty page. */
const buildApp = async () => {
  const page = await fetch(APP).catch(() => undefined);
  if (!page) {
    await wait(200);
    return buildApp();
  }
  const [, script = ''] = /<script src="([^"]+)"/.exec(await page.text()) ?? [];
  await (await fetch(APP + script)).arrayBuffer();
};

/** The app and the local platform, each loaded again when a file of its own is saved. */
export default async function dev() {
  await needPort(PLATFORM_PORT);
  await needPort(APP_PORT);
  console.log('Building the app …');
  void buildApp().then(() => greet(`${APP}/?server=http://localhost:${PLATFORM_PORT}`));
  const ended = await Promise.race([
    runTool('tsx', ['watch', '--clear-screen=false', 'scripts/run.js', 'platform'], { live: true }),
    runTool('expo', ['start', '--localhost', '--port', String(APP_PORT)], {
      live: true,
      // headless: it downloads no debugger of its own
      env: { EXPO_PUBLIC_DEVELOPMENT: '1', EXPO_OFFLINE: '1', EXPO_UNSTABLE_HEADLESS: '1' },
    }),
  ]);
  if (!ended.passed) throw new Problem('The development server ended: the lines above say why.');
}
