// node scripts/run.js NAME: runs NAME.ts of this folder. Works before anything is installed.
const fail = sentence => {
  console.error(sentence);
  process.exit(1);
};

// before anything that an older one stumbles over
if (Number.parseInt(process.versions.node, 10) < 20) {
  fail(`Node.js 20 or newer is needed; this is ${process.version}.`);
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

/** npm notes in node_modules what it has installed there; an installation that was broken off lacks some of it. */
const readInstalled = () => {
  const installed = packages('node_modules/.package-lock.json');
  const isWhole =
    installed && Object.keys(installed).every(place => fs.existsSync(path.join(root, place)));
  return isWhole ? installed : undefined;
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
  // when it is asked to end, it goes on for a minute
  process.on('exit', () => npm.kill('SIGKILL'));
  npm.on('error', () => fail('npm is missing: install it together with Node.js 20 or newer.'));
  const [status] = await once(npm, 'close');
  if (status === 0) return;
  const isOffline = /EAI_AGAIN|ENOTFOUND|ETIMEDOUT|ECONN/.test(fs.readFileSync(log, 'utf8'));
  const reason = isOffline ? 'the npm registry cannot be reached' : `${log} says why`;
  fail(`The packages could not be installed: ${reason}.`);
};

const run = async ([name, ...args]) => {
  await install();
  require('tsx/cjs');
  await require(`./${name}.ts`).default(args);
};

// whatever ends this process, its exit handlers end what it started
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit(130));
if (process.env.npm_command) {
  // npm that is told to end does not tell this process
  const npm = process.ppid;
  setInterval(() => process.ppid === npm || process.exit(130), 500).unref();
}

run(process.argv.slice(2)).catch(error => fail(error.name === 'Problem' ? error.message : error));
