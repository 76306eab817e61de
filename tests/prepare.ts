/*
 * Readies the results folder, then passes the Chromium it finds and a web build on through
 * process.env.
 */
import fs from 'node:fs';
import path from 'node:path';
import { findChromium } from '../scripts/chromium';
import { removeUnused, ROOT } from '../scripts/tools';
import { buildWeb } from '../scripts/web-build';

/** Runs once before all journeys and sets their environment variables. */
export default async function prepare() {
  const results = path.join(ROOT, 'test-results');
  fs.mkdirSync(results, { recursive: true });
  removeUnused(results);
  process.env.CHROMIUM = findChromium();
  // A WEB_BUILD that is already set skips the build, and a relative path is resolved against the
  // working directory.
  process.env.WEB_BUILD = path.resolve(process.env.WEB_BUILD ?? (await buildWeb()));
}
