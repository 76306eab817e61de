import fs from 'node:fs';
import path from 'node:path';
import { stripVTControlCharacters } from 'node:util';
import { Problem } from './problem';
import { ROOT, runTool } from './tools';

/** The line of a build's log that says what went wrong. */
const reason = (log: string) =>
  stripVTControlCharacters(log)
    .split('\n')
    .find(line => /error:|unable to resolve|cannot find/i.test(line) && !/Expo config/.test(line))
    ?.trim()
    .replace(/^(\w*Error: )+|:$/g, '')
    .replaceAll(`${ROOT}/`, '');

type Options = {
  /** With the pages for those who build the app, and any route open by its address. */
  development?: boolean;
  sourceMaps?: boolean;
  project?: string;
};

/** Bundles the app into a folder. */
export const exportApp = async (
  system: 'web' | 'android' | 'ios',
  folder: string,
  { development = false, sourceMaps = false, project = ROOT }: Options = {},
) => {
  const args = ['export', '-p', system, '--output-dir', folder];
  const { passed, output } = await runTool('expo', sourceMaps ? [...args, '--source-maps'] : args, {
    folder: project,
    env: { CI: '1', EXPO_PUBLIC_DEVELOPMENT: development ? '1' : '' },
  });
  if (passed) return;
  const log = `${folder}.log`;
  fs.writeFileSync(log, output);
  throw new Problem(
    `The app could not be built for ${system}: ${reason(output) ?? 'no reason was given'} (all in ${path.relative(ROOT, log)})`,
  );
};
