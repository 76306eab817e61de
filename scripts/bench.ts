import path from 'node:path';
import type { Builds, Measurement } from '../tests/bench/bench';
import { screens } from '../tests/bench/screens';
import { scrolling } from '../tests/bench/scrolling';
import { sizes } from '../tests/bench/sizes';
import { startUp } from '../tests/bench/start-up';
import { exportApp } from './export-app';
import { ROOT } from './tools';
import { buildWeb } from './web-build';

/**
 * Each measurement returns rows of the table. To add one, create a file in tests/bench and list it
 * here.
 */
const MEASUREMENTS: readonly Measurement[] = [startUp, screens, scrolling, sizes];

const buildAll = async (): Promise<Builds> => {
  const folder = (name: string) => path.join(ROOT, 'build/bench', name);
  const builds = { android: folder('android'), ios: folder('ios'), empty: folder('empty') };
  const [production, development] = await Promise.all([
    buildWeb('production'),
    buildWeb('development'),
  ]);
  await Promise.all([
    exportApp('android', builds.android),
    exportApp('ios', builds.ios),
    exportApp('web', builds.empty, { project: path.join(ROOT, 'tests/bench/empty-app') }),
  ]);
  return { ...builds, production, development };
};

export default async function run() {
  console.log('Building …');
  const builds = await buildAll();
  console.log(
    `\n${'on a simulated slow phone'.padEnd(40)}${'app'.padStart(10)}${'baseline'.padStart(14)}`,
  );
  for (const measure of MEASUREMENTS) {
    for (const { label, app, baseline = '' } of await measure(builds)) {
      console.log(`${label.padEnd(40)}${app.padStart(10)}${baseline.padStart(14)}`);
    }
  }
}
