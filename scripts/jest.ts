import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import { readTally, type Tally } from './report';
import { runTool } from './tools';

type JestResults = {
  numPassedTests: number;
  numFailedTests: number;
  numRuntimeErrorTestSuites: number;
  numPendingTests: number;
  numTodoTests: number;
};

/** Runs Jest and returns the tally with its output. */
export const runJest = async (
  args: readonly string[] = [],
  env?: Readonly<Record<string, string>>,
): Promise<[Tally, string]> => {
  const folder = fs.mkdtempSync(path.join(os.tmpdir(), 'varnel-'));
  const file = path.join(folder, 'results.json');
  const given = [...args, '--json', '--outputFile', file];
  const { passed, output } = await runTool('jest', given, { env });
  const tally = readTally<JestResults>(file, passed, results => ({
    passed: results.numPassedTests,
    failed: results.numFailedTests + results.numRuntimeErrorTestSuites,
    skipped: results.numPendingTests + results.numTodoTests,
  }));
  fs.rmSync(folder, { recursive: true });
  return [tally, output];
};
