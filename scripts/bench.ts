import path from 'node:path';
import type { Builds, Measurement } from '../tests/bench/bench';
import { screens } from '../tests/bench/screens';
import { scrolling } from '../tests/bench/scrolling';
import { sizes } from '../tests/bench/sizes';
import { startUp } from '../tests/bench/start-up';
import { exportApp } from './export-app';
import { ROOT } from './tools';
import { buildWeb } from './web-build';

/** Each gives lines of the table; a new one is a file in tests/bench and its name here. */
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
  console.log(`\n${'on a slow phone'.padEnd(40)}${'app'.padStart(10)}${'without it'.padStart(14)}`);
  for (const measure of MEASUREMENTS) {
    for (const { what, app, bare = '' } of await measure(builds)) {
      console.log(`${what.padEnd(40)}${app.padStart(10)}${bare.padStart(14)}`);
    }
  }
}
