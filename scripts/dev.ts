import { greet } from './greeting';
import { needPort, PLATFORM_PORT } from './port';
import { Problem } from './problem';
import { runTool } from './tools';

const APP_PORT = 8081;

/** The app and the local platform, each loaded anew when a file of its own is saved. */
export default async function dev() {
  await needPort(PLATFORM_PORT);
  await needPort(APP_PORT);
  greet(`http://localhost:${APP_PORT}/?server=http://localhost:${PLATFORM_PORT}`);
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
