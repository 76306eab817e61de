/*
 * Runs the static checks and unit tests while the journeys are being prepared, then the journeys
 * if that preparation succeeded. Outcomes collect in one shared report, so a failed check does not
 * stop the others. Its summary comes last and sets the exit code.
 */
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import { scripts } from '../package.json';
import { findChromium } from './chromium';
import { Problem } from './problem';
import { runJest } from './jest';
import { readTally, Report } from './report';
import { runTool } from './tools';
import { buildWeb } from './web-build';

const RESULTS = fs.mkdtempSync(path.join(os.tmpdir(), 'varnel-'));

const report = new Report();

/**
 * Splits the script at spaces without a shell, so it must be one plain command without quotes or
 * `&&`: "tool a b" with args ["c"] runs `tool` with a, b and c.
 */
const runScript = (name: keyof typeof scripts, args: readonly string[] = [], live = false) => {
  const [tool = '', ...given] = scripts[name].split(' ');
  return runTool(tool, [...given, ...args], { live });
};

const check = async (title: string, name: keyof typeof scripts) => {
  const { passed, output } = await runScript(name);
  report.add(title, passed ? { passed: 1, failed: 0 } : { passed: 0, failed: 1 }, output);
};

const unitTests = async () => report.add('unit tests', ...(await runJest()));

type JourneyResults = {
  stats: { expected: number; unexpected: number; flaky: number; skipped: number };
};

const journeys = async () => {
  const file = path.join(RESULTS, 'journeys.json');
  // Set before the run, because `runTool` copies the environment when it spawns; live output is
  // not captured, so the counts come from this file.
  process.env.PLAYWRIGHT_JSON_OUTPUT_FILE = file;
  // one retry as a last resort; Playwright lists the journeys that only passed on the second
  // attempt
  const args = ['--reporter', 'dot,json', '--retries', '1'];
  const { passed } = await runScript('journeys', args, true);
  // Flaky journeys count as passed: 10 expected and 1 flaky give 11.
  const result = readTally<JourneyResults>(file, passed, ({ stats }) => ({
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
    // Other errors reject `Promise.all` below, which ends the run without a summary.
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
