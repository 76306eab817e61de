import { createHash } from 'node:crypto';
import fs from 'node:fs';
import path from 'node:path';
import { exportApp } from './export-app';
import { ROOT, removeUnused } from './tools';

const BUILDS = path.join(ROOT, 'build/web');

/** Files and folders that affect the browser build. */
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

/**
 * Development builds include developer pages, such as the gallery, and open any route by its
 * address.
 */
type Purpose = 'development' | 'production';

const filesOf = (file: string): string[] => {
  const found = fs.statSync(file, { throwIfNoEntry: false });
  if (!found) return [];
  if (!found.isDirectory()) return [file];
  return fs.readdirSync(file).flatMap(name => filesOf(path.join(file, name)));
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
 * Returns the folder of the browser app, and builds it if its sources have changed. Each version of
 * the sources has its own folder, so that running servers and tests keep theirs.
 */
export const buildWeb = async (purpose: Purpose = 'development'): Promise<string> => {
  fs.mkdirSync(BUILDS, { recursive: true });
  removeUnused(BUILDS);
  const folder = path.join(BUILDS, `${purpose}-${fingerprint()}`);
  if (!fs.existsSync(folder)) {
    console.log('Building the app …');
    const unfinished = `${folder}.${process.pid}`;
    await exportApp('web', unfinished, { development: purpose === 'development' });
    // another process may have finished the same build in the meantime
    if (fs.existsSync(folder)) fs.rmSync(unfinished, { recursive: true });
    else fs.renameSync(unfinished, folder);
  }
  fs.utimesSync(folder, new Date(), new Date());
  return folder;
};
