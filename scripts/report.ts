import fs from 'node:fs';

export type Tally = { passed: number; failed: number; skipped?: number };

const sum = (tallies: readonly Tally[], field: keyof Tally) =>
  tallies.reduce((total, tally) => total + (tally[field] ?? 0), 0);

/**
 * Reads the tally from a test runner's result file. A runner that fails without a failed test
 * counts as one failure.
 */
export const readTally = <Results>(
  file: string,
  passed: boolean,
  count: (results: Results) => Tally,
) => {
  const counted = fs.existsSync(file)
    ? count(JSON.parse(fs.readFileSync(file, 'utf8')) as Results)
    : { passed: 0, failed: 0 };
  return passed || counted.failed ? counted : { ...counted, failed: 1 };
};

/** Prints each result as it arrives, and a summary at the end. */
export class Report {
  private readonly tallies: Tally[] = [];

  add(name: string, tally: Tally, details = '') {
    this.tallies.push(tally);
    const { passed, failed } = tally;
    const count = passed + failed > 1 ? ` (${passed} of ${passed + failed})` : '';
    console.log(`${failed ? '✘' : '✓'} ${name}${count}`);
    if (failed && details) console.log(`\n${details.trim()}\n`);
  }

  /** Prints the summary. The process fails if any check failed, or if nothing was checked. */
  end() {
    const [passed, failed, skipped] = (['passed', 'failed', 'skipped'] as const).map(field =>
      sum(this.tallies, field),
    );
    console.log(`\n${passed} passed, ${failed} failed${skipped ? `, ${skipped} skipped` : ''}`);
    process.exitCode = failed || !passed ? 1 : 0;
  }
}
