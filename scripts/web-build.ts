import { createHash } from 'node:crypto';
import fs from 'node:fs';
import path from 'node:path';
import { exportApp } from './export-app';
import { ROOT, removeUnused } from './tools';

const BUILDS = path.join(ROOT, 'build/web');

/** Everything that a browser build is made of. */
const SOURCES = [
  'src',
  'public',
  'index.ts',
  'app.config.ts',
  'settings.json',
  'settings.local.json',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
];

/** A development build has the pages for those who build the app, and opens any route by its address. */
type Purpose = 'development' | 'production';

const filesOf = (place: string): string[] => {
  const found = fs.statSync(place, { throwIfNoEntry: false });
  if (!found) return [];
  if (!found.isDirectory()) return [place];
  return fs.readdirSync(place).flatMap(name => filesOf(path.join(place, name)));
};

const fingerprint = () => {
  const hash = createHash('sha1');
  for (const file of SOURCES.flatMap(name => filesOf(path.join(ROOT, name))).sort()) {
    if (/\.test\.tsx?$/.test(file)) continue;
    hash.update(path.relative(ROOT, file)).update(fs.readFileSync(file));
  }
  return hash.digest('hex').slice(0, 12);
};

/**
 * The folder of the browser app. It is built when the sources have changed; each state of the sources
 * has a folder of its own, so that a running app or test keeps what it uses.
 */
export const buildWeb = async (purpose: Purpose = 'development'): Promise<string> => {
  fs.mkdirSync(BUILDS, { recursive: true });
  removeUnused(BUILDS);
  const folder = path.join(BUILDS, `${purpose}-${fingerprint()}`);
  if (!fs.existsSync(folder)) {
    console.log('Building the app …');
    const unfinished = `${folder}.${process.pid}`;
    await exportApp('web', unfinished, { development: purpose === 'development' });
    // somebody else may have built the same meanwhile
    if (fs.existsSync(folder)) fs.rmSync(unfinished, { recursive: true });
    else fs.renameSync(unfinished, folder);
  }
  fs.utimesSync(folder, new Date(), new Date());
  return folder;
};
