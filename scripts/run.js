// Usage: node scripts/run.js NAME. Runs NAME.ts of this folder, after installing missing packages.
const fail = message => {
  console.error(message);
  process.exit(1);
};

// checked first, as the code below does not run on older versions
const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || (major === 20 && minor < 19)) {
  fail(`Node.js 20.19 or newer is needed; this is ${process.version}.`);
}

const { spawn } = require('node:child_process');
const { once } = require('node:events');
const fs = require('node:fs');
const path = require('node:path');

const root = path.join(__dirname, '..');

const packages = file => {
  const full = path.join(root, file);
  return fs.existsSync(full) ? JSON.parse(fs.readFileSync(full, 'utf8')).packages : undefined;
};

/** Packages that npm has recorded in node_modules; undefined after an interrupted installation. */
const readInstalled = () => {
  const installed = packages('node_modules/.package-lock.json');
  const isComplete =
    installed && Object.keys(installed).every(place => fs.existsSync(path.join(root, place)));
  return isComplete ? installed : undefined;
};

const isOutdated = installed =>
  Object.entries(packages('package-lock.json')).some(
    ([place, { version, optional }]) =>
      place && (installed[place] ? installed[place].version !== version : !optional),
  );

const install = async () => {
  const installed = readInstalled();
  if (installed && !isOutdated(installed)) return;
  console.log('Installing packages, which takes a minute or two …');
  fs.mkdirSync(path.join(root, 'build'), { recursive: true });
  const log = path.join(root, 'build/install.log');
  const output = fs.openSync(log, 'w');
  const npm = spawn('npm', [installed ? 'install' : 'ci', '--no-audit', '--no-fund'], {
    cwd: root,
    stdio: ['ignore', output, output],
  });
  // npm takes up to a minute to react to a normal signal
  process.on('exit', () => npm.kill('SIGKILL'));
  npm.on('error', () => fail('npm is missing: install it together with Node.js.'));
  const [status] = await once(npm, 'close');
  if (status === 0) return;
  const isOffline = /EAI_AGAIN|ENOTFOUND|ETIMEDOUT|ECONN/.test(fs.readFileSync(log, 'utf8'));
  const reason = isOffline ? 'the npm registry cannot be reached' : `see ${log}`;
  fail(`The packages could not be installed: ${reason}.`);
};

const run = async ([name, ...args]) => {
  await install();
  require('tsx/cjs');
  await require(`./${name}.ts`).default(args);
};

// exit normally on a signal, so that the exit handlers stop all child processes
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit(130));
if (process.env.npm_command) {
  // npm does not forward signals, so watch for its end
  const npm = process.ppid;
  setInterval(() => process.ppid === npm || process.exit(130), 500).unref();
}

run(process.argv.slice(2)).catch(error => fail(error.name === 'Problem' ? error.message : error));
