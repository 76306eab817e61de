import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import fs from 'node:fs';
import path from 'node:path';
import { Problem } from './problem';

const ROOT = path.join(__dirname, '..');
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
  log
    .replace(/\x1b\[[\d;]*m/g, '')
    .split('\n')
    .find(line => /error|unable to resolve|cannot find/i.test(line))
    ?.trim();

const exportWeb = (folder: string) =>
  new Promise<void>((resolve, reject) => {
    const logFile = `${folder}.log`;
    const log = fs.openSync(logFile, 'w');
    const expo = path.join(ROOT, 'node_modules/expo/bin/cli');
    const build = spawn(process.execPath, [expo, 'export', '-p', 'web', '--output-dir', folder], {
      cwd: ROOT,
      stdio: ['ignore', log, log],
      env: { ...process.env, EXPO_PUBLIC_DEVELOPMENT: '1', EXPO_NO_TELEMETRY: '1', CI: '1' },
    });
    build.on('exit', code => {
      fs.closeSync(log);
      if (code === 0) {
        fs.rmSync(logFile);
        resolve();
        return;
      }
      const why = reason(fs.readFileSync(logFile, 'utf8')) ?? `exit code ${code}`;
      reject(new Problem(`The browser app could not be built (${logFile}): ${why}`));
    });
  });

const HOUR = 3600_000;

/** Builds that nobody has opened for an hour. */
const removeOld = () => {
  for (const name of fs.readdirSync(BUILDS)) {
    const build = path.join(BUILDS, name);
    const { mtimeMs } = fs.statSync(build, { throwIfNoEntry: false }) ?? { mtimeMs: Date.now() };
    if (Date.now() - mtimeMs > HOUR) fs.rmSync(build, { recursive: true, force: true });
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
