import { spawnSync } from 'node:child_process';
import fs from 'node:fs';
import path from 'node:path';
import { Problem } from './problem';

const NAMES = [
  'chromium',
  'chromium-browser',
  'google-chrome-stable',
  'google-chrome',
  'chrome',
  'Google Chrome',
  'Chromium',
  // last, as it can't show a window for `--headed`
  'chromium-headless-shell',
];
const PLACES = [
  ...(process.env.PATH ?? '').split(path.delimiter),
  '/Applications/Google Chrome.app/Contents/MacOS',
  '/Applications/Chromium.app/Contents/MacOS',
];

const installed = () =>
  PLACES.flatMap(place => NAMES.map(name => path.join(place, name))).find(file =>
    fs.statSync(file, { throwIfNoEntry: false })?.isFile(),
  );

const apt = (...args: string[]) =>
  spawnSync('apt-get', ['-y', '--no-install-recommends', ...args], {
    stdio: 'ignore',
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  }).status === 0;

/**
 * Chromium for the journeys: $CHROMIUM, else an installed one, else it is installed with apt (as
 * root).
 */
export const findChromium = () => {
  const configured = process.env.CHROMIUM;
  if (configured && !fs.existsSync(configured))
    throw new Problem(`CHROMIUM points to a missing file: ${configured}`);
  const found = configured || installed();
  if (found) return found;

  if (process.getuid?.() === 0) {
    console.log('Installing Chromium …');
    apt('update');
    // the journeys take a quarter less time than with the full browser
    if (!apt('install', 'chromium-headless-shell', 'fonts-noto-cjk')) {
      apt('install', 'chromium', 'fonts-noto-cjk');
    }
    const added = installed();
    if (added) return added;
  }
  throw new Problem(
    'The journeys need Chromium: install it (Debian: apt-get install chromium), or set CHROMIUM to its path.',
  );
};
