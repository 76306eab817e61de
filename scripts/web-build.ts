import { createHash } from 'node:crypto';
import fs from 'node:fs';
import path from 'node:path';
import { stripVTControlCharacters } from 'node:util';
import { Problem } from './problem';
import { ROOT, runTool } from './tools';

const BUILDS = path.join(ROOT, 'build/web');

/** Everything that a browser build is made of. */
const SOURCES = [
  'src',
  'index.ts',
  'app.config.ts',
  'settings.json',
  'settings.local.json',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
];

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

/** The line of a build's log that says what went wrong. */
const reason = (log: string) =>
  stripVTControlCharacters(log)
    .split('\n')
    .find(line => /error|unable to resolve|cannot find/i.test(line))
    ?.trim();

const exportWeb = async (folder: string) => {
  const { passed, output } = await runTool(
    'expo',
    ['export', '-p', 'web', '--output-dir', folder],
    {
      env: { EXPO_PUBLIC_DEVELOPMENT: '1', CI: '1' },
    },
  );
  if (passed) return;
  const log = path.join(BUILDS, 'failed.log');
  fs.writeFileSync(log, output);
  throw new Problem(`The browser app could not be built (see ${log}): ${reason(output) ?? ''}`);
};

const DAY = 24 * 3600_000;

/** Builds that nobody has opened for a day. */
const removeOld = () => {
  for (const name of fs.readdirSync(BUILDS)) {
    const build = path.join(BUILDS, name);
    const { mtimeMs } = fs.statSync(build, { throwIfNoEntry: false }) ?? { mtimeMs: Date.now() };
    if (Date.now() - mtimeMs > DAY) fs.rmSync(build, { recursive: true, force: true });
  }
};

/**
 * The folder of the browser app, with the development pages. It is built when the sources have changed;
 * each state of the sources has a folder of its own, so that a running app or test keeps what it uses.
 */
export const buildWeb = async (): Promise<string> => {
  fs.mkdirSync(BUILDS, { recursive: true });
  removeOld();
  const folder = path.join(BUILDS, fingerprint());
  if (!fs.existsSync(folder)) {
    const unfinished = `${folder}.${process.pid}`;
    await exportWeb(unfinished);
    // somebody else may have built the same meanwhile
    if (fs.existsSync(folder)) fs.rmSync(unfinished, { recursive: true });
    else fs.renameSync(unfinished, folder);
  }
  fs.utimesSync(folder, new Date(), new Date());
  return folder;
};
