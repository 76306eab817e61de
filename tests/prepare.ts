import path from 'node:path';
import { findChromium } from '../scripts/chromium';
import { buildWeb } from '../scripts/web-build';

/** Runs once before the journeys, which find both settings in their environment. */
export default async function prepare() {
  process.env.CHROMIUM = findChromium();
  process.env.WEB_BUILD = path.resolve(process.env.WEB_BUILD ?? (await buildWeb()));
}
