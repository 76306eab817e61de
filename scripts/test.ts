import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import { scripts } from '../package.json';
import { findChromium } from './chromium';
import { Problem } from './problem';
import { Report, type Tally } from './report';
import { runTool } from './tools';
import { buildWeb } from './web-build';

const RESULTS = fs.mkdtempSync(path.join(os.tmpdir(), 'varnel-'));

const report = new Report();

const runScript = (name: keyof typeof scripts, args: readonly string[] = [], live = false) => {
  const [tool = '', ...given] = scripts[name].split(' ');
  return runTool(tool, [...given, ...args], { live });
};

const check = async (title: string, name: keyof typeof scripts) => {
  const { passed, output } = await runScript(name);
  report.add(title, passed ? { passed: 1, failed: 0 } : { passed: 0, failed: 1 }, output);
};

/**
 * Reads the tally from a test runner's result file. A runner that fails without a failed test
 * counts as one failure.
 */
const tally = <Results>(file: string, passed: boolean, count: (results: Results) => Tally) => {
  const counted = fs.existsSync(file)
    ? count(JSON.parse(fs.readFileSync(file, 'utf8')) as Results)
    : { passed: 0, failed: 0 };
  return passed || counted.failed ? counted : { ...counted, failed: 1 };
};

type JestResults = {
  numPassedTests: number;
  numFailedTests: number;
  numRuntimeErrorTestSuites: number;
  numPendingTests: number;
  numTodoTests: number;
};

const unitTests = async () => {
  const file = path.join(RESULTS, 'unit.json');
  const { passed, output } = await runScript('unit', ['--json', '--outputFile', file]);
  const result = tally<JestResults>(file, passed, results => ({
    passed: results.numPassedTests,
    failed: results.numFailedTests + results.numRuntimeErrorTestSuites,
    skipped: results.numPendingTests + results.numTodoTests,
  }));
  report.add('unit tests', result, output);
};

type JourneyResults = {
  stats: { expected: number; unexpected: number; flaky: number; skipped: number };
};

const journeys = async () => {
  const file = path.join(RESULTS, 'journeys.json');
  process.env.PLAYWRIGHT_JSON_OUTPUT_FILE = file;
  // one retry as a last resort; Playwright lists the journeys that only passed on the second
  // attempt
  const args = ['--reporter', 'dot,json', '--retries', '1'];
  const { passed } = await runScript('journeys', args, true);
  const result = tally<JourneyResults>(file, passed, ({ stats }) => ({
    passed: stats.expected + stats.flaky,
    failed: stats.unexpected,
    skipped: stats.skipped,
  }));
  report.add('journeys', result);
};

/** Finds Chromium and builds the app; returns false on failure. */
const prepareJourneys = async () => {
  try {
    process.env.CHROMIUM = findChromium();
    process.env.WEB_BUILD = await buildWeb();
    return true;
  } catch (error) {
    if (!(error instanceof Problem)) throw error;
    report.add('journeys', { passed: 0, failed: 1 }, error.message);
    return false;
  }
};

/** Runs all checks and tests. The journeys run last, as they need all cores. */
export default async function test() {
  const [ready] = await Promise.all([
    prepareJourneys(),
    check('types', 'typecheck'),
    check('lint', 'lint'),
    check('import rules', 'imports'),
    check('formatting', 'formatting'),
    unitTests(),
  ]);
  if (ready) await journeys();
  fs.rmSync(RESULTS, { recursive: true });
  report.end();
}
